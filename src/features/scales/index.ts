/** The self-assessment tests. */
export { default as ScalesSliderSection } from './ScalesSliderSection.vue'
