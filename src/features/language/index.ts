/** The language menu in the header of all pages. */
export { default as ChangeLanguage } from './ChangeLanguage.vue'
