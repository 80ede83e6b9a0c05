/** The frame for a numbered section of a form, and the section that asks for name and phone number. */
export { default as BookingPageSection } from './BookingPageSection.vue'
export { default as PersonalInformationMinimal } from './PersonalInformationMinimal.vue'
