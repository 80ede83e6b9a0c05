/** For every screen that needs the client's e-mail address to be validated. */
export { default as InvalidEmail } from './InvalidEmail.vue'
