/*
 * Passes dynamic imports to `lazyDialog`, so bundlers can split off both dialogs.
 */
import { lazyDialog } from '@/design-system/lazyDialog'

export const DialogAppointmentDetails = lazyDialog(() => import('./details/DialogAppointmentDetails.vue'))
export const InstantSession = lazyDialog(() => import('./InstantSession.vue'))
