import { lazyDialog } from '@/design-system/lazyDialog'

/** What the two say about a finished session: the client rates it, the specialist tags it. */
export const ModalRateAppointment = lazyDialog(() => import('./ModalRateAppointment.vue'))
export const ModalTagAppointments = lazyDialog(() => import('./ModalTagAppointments.vue'))
