/**
 * Maps the website's screens to functions that import them on demand.
 */
export const websiteScreens = {
  PublicHome: () => import('./home/PublicHome.vue'),
  AboutUs: () => import('./about/AboutUs.vue'),
  ContactPage: () => import('./contact/ContactPage.vue'),
}
