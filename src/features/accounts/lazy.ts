import { defineAsyncComponent } from 'vue'
import { withServices } from '@/core/sharedInstances'

export const accountScreens = {
  RecoverForm: () => import('./password/RecoverForm.vue'),
  ResetForm: () => import('./password/ResetForm.vue'),
  SignUpForm: () => import('./signUp/SignUpForm.vue'),
  TermsAcceptance: () => import('./terms/TermsAcceptance.vue'),
}

/** For the frames around the pages. */
export const AuthFooter = defineAsyncComponent(withServices(() => import('./AuthFooter.vue')))
export const ChangePassDialog = defineAsyncComponent(() => import('./password/ChangePassDialog.vue'))
export const DialogLoginSignup = defineAsyncComponent(() => import('./DialogLoginSignup.vue'))

/** For the client's home. */
export const ModalTerms = defineAsyncComponent(() => import('./terms/ModalTerms.vue'))
export const OnboardingClient = defineAsyncComponent(() => import('./onboarding/OnboardingClient.vue'))

/** For the specialist's dashboard. */
export const Onboarding = defineAsyncComponent(() => import('./onboarding/Onboarding.vue'))
