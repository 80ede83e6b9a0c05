/** Signing up, in and out, and what a new account reads and answers first. */
export * from './lazy'
export { login } from './login/loginService'
export { finishLogOut, logOut, logOutAfter } from './login/logOut'
export { isPostponed } from './onboarding/postponement'
export { default as AuthSlider } from './slider/AuthSlider.vue'

/** For screens that let the user sign in, sign up or recover a password in place. */
export { default as LoginForm } from './login/LoginForm.vue'
export { default as SignUpForm } from './signUp/SignUpForm.vue'
export { default as RecoverForm } from './password/RecoverForm.vue'
