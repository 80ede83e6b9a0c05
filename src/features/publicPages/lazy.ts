/**
 * Each function imports its page only when it is called.
 */
export const publicScreens = {
  HowItWorks: () => import('./howItWorks/HowItWorksPage.vue'),
  HelplinePage: () => import('./helpline/HelplinePage.vue'),
  NotFound: () => import('./notFound/Error404.vue'),
}
