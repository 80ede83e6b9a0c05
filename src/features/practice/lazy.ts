export const practiceScreens = {
  SpecialistProfileSettings: () => import('./page/SpecialistProfileSettings.vue'),
  AboutMe: () => import('./about/AboutMe.vue'),
  ProfessionalData: () => import('./professional/ProfessionalData.vue'),
  QualificationList: () => import('./qualifications/QualificationList.vue'),
  BillingEntity: () => import('./billing/BillingEntity.vue'),
}
