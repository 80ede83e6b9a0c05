/** A message that asks clients to validate their e-mail address, for features that require it. */
export { default as InvalidEmail } from './InvalidEmail.vue'
