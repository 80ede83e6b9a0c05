/** What screens outside the booking page use of it. */
export { default as BookingPageSection } from './BookingPageSection.vue'
export { default as PersonalInformationMinimal } from './PersonalInformationMinimal.vue'
