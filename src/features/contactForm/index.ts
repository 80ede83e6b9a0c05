/** The website's contact form, with the fields that its page wants. */

import { defineAsyncComponent } from 'vue'

export type { ContactFormSettings, RemovableField } from './useContactForm'
export type { ContactFields, ContactMessage } from './contactMessage'

/** Fetched when it is first shown. */
export const ContactForm = defineAsyncComponent(() => import('./ContactForm.vue'))
