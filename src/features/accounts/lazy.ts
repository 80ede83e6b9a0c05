import { defineAsyncComponent } from 'vue'
import { lazyDialog } from '@/design-system/lazyDialog'
import { withServices } from '@/core/sharedInstances'

export const accountScreens = {
  RecoverForm: () => import('./password/RecoverForm.vue'),
  ResetForm: () => import('./password/ResetForm.vue'),
  SignUpForm: () => import('./signUp/SignUpForm.vue'),
  TermsAcceptance: () => import('./terms/TermsAcceptance.vue'),
}

export const AuthFooter = defineAsyncComponent(withServices(() => import('./AuthFooter.vue')))
export const ChangePassDialog = lazyDialog(() => import('./password/ChangePassDialog.vue'))
export const DialogLoginSignup = lazyDialog(
  () => import('./DialogLoginSignup.vue'),
  'dialogLoginSignupClosed',
)

/** Dialogs on the client's home page. The specialist's dashboard shows `ModalTerms`, too. */
export const ModalTerms = lazyDialog(() => import('./terms/ModalTerms.vue'))
export const OnboardingClient = lazyDialog(() => import('./onboarding/OnboardingClient.vue'))

/** The dialog that welcomes new specialists on their dashboard. */
export const Onboarding = lazyDialog(() => import('./onboarding/Onboarding.vue'))
