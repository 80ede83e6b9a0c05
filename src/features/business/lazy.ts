/**
 * Maps each business page to a function that imports its component, so the page's code loads only
 * on demand.
 */
export const businessScreens = {
  CorporateClients: () => import('./corporate/CorporateClients.vue'),
  ForClinics: () => import('./landing/ForClinics.vue'),
  ForDoctors: () => import('./landing/ForDoctors.vue'),
  OrganizationalWellbeing: () => import('./leads/OrganizationalWellbeing.vue'),
  TrendsReports: () => import('./leads/TrendsReports.vue'),
  Veltora: () => import('./leads/Veltora.vue'),
}
