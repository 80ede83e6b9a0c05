/** Finding a specialist: the search, the matching questions and the public profiles. */
export * from './lazy'
export { default as SpecialistCard } from './SpecialistCard.vue'
