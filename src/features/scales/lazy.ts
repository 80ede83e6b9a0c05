export const scaleScreens = {
  ScaleList: () => import('./list/ScaleList.vue'),
  ScalesPage: () => import('./list/ScalesPage.vue'),
}
