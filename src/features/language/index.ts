/** The choice of the language, in the frames of all pages. */
export { default as ChangeLanguage } from './ChangeLanguage.vue'
