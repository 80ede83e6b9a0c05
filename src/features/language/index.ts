/** The language menu in the header that visitors see. */
export { default as ChangeLanguage } from './ChangeLanguage.vue'
