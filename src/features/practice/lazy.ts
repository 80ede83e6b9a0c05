export const practiceScreens = {
  SpecialistProfileSettings: () => import('./page/SpecialistProfileSettings.vue'),
}
