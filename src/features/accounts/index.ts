/** Sign-up, login, log-out, passwords, and the terms and welcome pages that new users see first. */
export * from './lazy'
export { login } from './login/loginService'
export { finishLogOut, logOut, logOutAfter } from './login/logOut'
export { isPostponed } from './onboarding/postponement'
export { default as AuthSlider } from './slider/AuthSlider.vue'

/** Forms for screens that let the user sign in, sign up or recover a password without leaving the page. */
export { default as LoginForm } from './login/LoginForm.vue'
export { default as SignUpForm } from './signUp/SignUpForm.vue'
export { default as RecoverForm } from './password/RecoverForm.vue'
