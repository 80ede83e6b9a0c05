export const scaleScreens = {
  ScaleHistory: () => import('./history/ScaleHistory.vue'),
  ScaleList: () => import('./list/ScaleList.vue'),
  ScalesPage: () => import('./list/ScalesPage.vue'),
}
