export const publicScreens = {
  HowItWorks: () => import('./howItWorks/HowItWorksPage.vue'),
}
