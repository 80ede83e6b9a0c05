/** The self-assessment tests: their list, their questions, results and history. */
export * from './lazy'
export { default as ScalesSliderSection } from './list/ScalesSliderSection.vue'
