export const businessScreens = {
  ForClinics: () => import('./landing/ForClinics.vue'),
  ForDoctors: () => import('./landing/ForDoctors.vue'),
}
