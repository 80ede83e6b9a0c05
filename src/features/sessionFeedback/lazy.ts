import { defineAsyncComponent } from 'vue'

/** What the two say about a finished session: the client rates it, the specialist tags it. */
export const ModalRateAppointment = defineAsyncComponent(() => import('./ModalRateAppointment.vue'))
export const ModalTagAppointments = defineAsyncComponent(() => import('./ModalTagAppointments.vue'))
