import { lazyDialog } from '@/design-system/lazyDialog'

/** Creates, shows, changes and moves an appointment. */
export const DialogAppointmentDetails = lazyDialog(() => import('./details/DialogAppointmentDetails.vue'))
export const InstantSession = lazyDialog(() => import('./InstantSession.vue'))
