/** For screens that let the user sign in, sign up or recover a password in place. */
export { default as LoginForm } from './login/LoginForm.vue'
export { default as SignUpForm } from './signUp/SignUpForm.vue'
export { default as RecoverForm } from './password/RecoverForm.vue'
