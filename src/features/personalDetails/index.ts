/** The numbered sections of a longer form, and the one that asks for name and phone. */
export { default as BookingPageSection } from './BookingPageSection.vue'
export { default as PersonalInformationMinimal } from './PersonalInformationMinimal.vue'
