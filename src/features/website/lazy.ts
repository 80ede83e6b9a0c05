export const websiteScreens = {
  ContactPage: () => import('./contact/ContactPage.vue'),
}
