import { defineAsyncComponent } from 'vue'
import { lazyDialog } from '@/design-system/lazyDialog'
import { withServices } from '@/core/sharedInstances'

export const accountScreens = {
  RecoverForm: () => import('./password/RecoverForm.vue'),
  ResetForm: () => import('./password/ResetForm.vue'),
  SignUpForm: () => import('./signUp/SignUpForm.vue'),
  TermsAcceptance: () => import('./terms/TermsAcceptance.vue'),
}

/** For the frames around the pages. */
export const AuthFooter = defineAsyncComponent(withServices(() => import('./AuthFooter.vue')))
export const ChangePassDialog = lazyDialog(() => import('./password/ChangePassDialog.vue'))
export const DialogLoginSignup = lazyDialog(
  () => import('./DialogLoginSignup.vue'),
  'dialogLoginSignupClosed',
)

/** For the client's home. */
export const ModalTerms = lazyDialog(() => import('./terms/ModalTerms.vue'))
export const OnboardingClient = lazyDialog(() => import('./onboarding/OnboardingClient.vue'))

/** For the specialist's dashboard. */
export const Onboarding = lazyDialog(() => import('./onboarding/Onboarding.vue'))
