/** The website's contact form. Each page chooses which fields it shows. */

import { lazyPart } from '@/design-system/lazyPart'

export type { ContactMessage } from './contactMessage'

/** The form's code is loaded when the form is first shown. */
export const ContactForm = lazyPart(() => import('./ContactForm.vue'))
