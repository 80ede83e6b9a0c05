export const businessScreens = {
  ForClinics: () => import('./landing/ForClinics.vue'),
  ForDoctors: () => import('./landing/ForDoctors.vue'),
  OrganizationalWellbeing: () => import('./leads/OrganizationalWellbeing.vue'),
  TrendsReports: () => import('./leads/TrendsReports.vue'),
  Veltora: () => import('./leads/Veltora.vue'),
}
