/** The website's contact form. Each page chooses which fields it shows. */

import { defineAsyncComponent } from 'vue'

export type { ContactFormSettings, RemovableField } from './useContactForm'
export type { ContactFields, ContactMessage } from './contactMessage'

/** The form's code is loaded when the form is first shown. */
export const ContactForm = defineAsyncComponent(() => import('./ContactForm.vue'))
