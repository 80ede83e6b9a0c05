/** Help by topic: categories, and the products that lead to specialists. */
export * from './lazy'

/** For partners' own pages: categories, and products that the page loads itself. */
export { default as CategoriesBlock } from './CategoriesBlock.vue'
export { default as HeldProducts } from './HeldProducts.vue'
