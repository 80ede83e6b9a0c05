import { defineAsyncComponent } from 'vue'
import { withServices } from '@/core/sharedInstances'

export { default as LoginForm } from './login/LoginForm.vue'
export { login } from './login/loginService'
export { finishLogOut, logOut } from './login/logOut'
export { isPostponed } from './onboarding/postponement'

export const accountScreens = {
  RecoverForm: () => import('./password/RecoverForm.vue'),
  ResetForm: () => import('./password/ResetForm.vue'),
  SignUpForm: () => import('./signUp/SignUpForm.vue'),
  TermsAcceptance: () => import('./terms/TermsAcceptance.vue'),
}

/** For screens that let the user sign up or recover a password in place. */
export const RecoverForm = defineAsyncComponent(accountScreens.RecoverForm)
export const SignUpForm = defineAsyncComponent(accountScreens.SignUpForm)

/** For the frames around the pages. */
export const AuthFooter = defineAsyncComponent(withServices(() => import('./AuthFooter.vue')))
export const AuthSlider = defineAsyncComponent(() => import('./slider/AuthSlider.vue'))
export const ChangePassDialog = defineAsyncComponent(() => import('./password/ChangePassDialog.vue'))
export const DialogLoginSignup = defineAsyncComponent(() => import('./DialogLoginSignup.vue'))

/** For the client's home. */
export const ModalTerms = defineAsyncComponent(() => import('./terms/ModalTerms.vue'))
export const OnboardingClient = defineAsyncComponent(() => import('./onboarding/OnboardingClient.vue'))
