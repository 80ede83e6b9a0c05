/**
 * Maps the name of each client profile screen to a function that imports its component when
 * called.
 */
export const clientProfileScreens = {
  ClientProfileSettings: () => import('./ClientProfileSettings.vue'),
  SocialDetails: () => import('./social/SocialDetails.vue'),
  HealthDetails: () => import('./medical/HealthDetails.vue'),
  ClientSettings: () => import('./settings/ClientSettings.vue'),
  BillingTab: () => import('./BillingTab.vue'),
}
