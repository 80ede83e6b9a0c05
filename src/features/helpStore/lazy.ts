/**
 * Gives each page as a function that imports it when called.
 */
export const helpStoreScreens = {
  ProductCategory: () => import('./CategoryDetails.vue'),
  ProductList: () => import('./HelpStoreProducts.vue'),
  ProductPage: () => import('./product/ProductDetails.vue'),
}
