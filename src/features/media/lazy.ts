/**
 * Maps names to functions that import a screen's component when called, so using this object
 * doesn't itself load the screens.
 */
export const mediaScreens = {
  EducationHub: () => import('./hub/EducationHub.vue'),
  ListenPage: () => import('./listen/ListenPage.vue'),
  PodcastPage: () => import('./listen/PodcastPage.vue'),
  WatchPage: () => import('./watch/WatchPage.vue'),
  SelfHelpHome: () => import('./selfHelp/SelfHelpHome.vue'),
  SelfHelpCategory: () => import('./selfHelp/SelfHelpCategory.vue'),
  MediaPage: () => import('./page/MediaPage.vue'),
}
