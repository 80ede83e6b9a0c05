export const clientProfileScreens = {
  ClientProfileSettings: () => import('./ClientProfileSettings.vue'),
  BillingTab: () => import('./BillingTab.vue'),
}
