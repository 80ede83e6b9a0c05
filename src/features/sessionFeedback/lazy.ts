/*
 * Each dialog's code is imported on demand, by its own dynamic import.
 */
import { lazyDialog } from '@/design-system/lazyDialog'

export const ModalRateAppointment = lazyDialog(() => import('./ModalRateAppointment.vue'))
export const ModalTagAppointments = lazyDialog(() => import('./ModalTagAppointments.vue'))
