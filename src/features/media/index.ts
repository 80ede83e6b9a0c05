/** What there is to read, to listen to and to watch. */
export { default as EducationHubItems } from './EducationHubItems.vue'
