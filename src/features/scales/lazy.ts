/**
 * Each function imports its screen only when it is called, so the screens can be loaded
 * separately.
 */
export const scaleScreens = {
  CampaignQuestionnaire: () => import('./wizard/CampaignQuestionnaire.vue'),
  ScaleHistory: () => import('./history/ScaleHistory.vue'),
  ScaleList: () => import('./list/ScaleList.vue'),
  ScaleQuestionnaire: () => import('./wizard/ScaleQuestionnaire.vue'),
  ScalesPage: () => import('./list/ScalesPage.vue'),
}
