/** Finding a specialist: the search, the matching questionnaire and the public profiles. */
export * from './lazy'
export { default as SpecialistCard } from './SpecialistCard.vue'
