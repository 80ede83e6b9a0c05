/** For screens that clients can only use with a validated e-mail address. */
export { default as InvalidEmail } from './InvalidEmail.vue'
