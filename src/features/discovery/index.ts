export * from './lazy'
export { default as SpecialistCard } from './SpecialistCard.vue'
