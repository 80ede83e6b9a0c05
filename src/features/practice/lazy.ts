/*
 * Maps screen names to functions that import the matching Vue component, so that a screen's code
 * is requested when its function is called and not when this module loads. The specialist wizard
 * goes through `lazyDialog` instead.
 */
import { lazyDialog } from '@/design-system/lazyDialog'

export const practiceScreens = {
  WeeklyAvailability: () => import('./availability/WeeklyAvailability.vue'),
  SpecialistSettings: () => import('./settings/SpecialistSettings.vue'),
  PremiumAccount: () => import('./premium/PremiumAccount.vue'),
  OwnStore: () => import('./ownStore/OwnStore.vue'),
  SpecialistProfileSettings: () => import('./page/SpecialistProfileSettings.vue'),
  AboutMe: () => import('./about/AboutMe.vue'),
  ProfessionalData: () => import('./professional/ProfessionalData.vue'),
  QualificationList: () => import('./qualifications/QualificationList.vue'),
  BillingEntity: () => import('./billing/BillingEntity.vue'),
}

export const SpecialistWizard = lazyDialog(() => import('./onboarding/SpecialistWizard.vue'))
