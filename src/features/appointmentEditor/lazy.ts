import { defineAsyncComponent } from 'vue'

/** Creates, shows, changes and moves an appointment. */
export const DialogAppointmentDetails = defineAsyncComponent(
  () => import('./details/DialogAppointmentDetails.vue'),
)
export const InstantSession = defineAsyncComponent(() => import('./InstantSession.vue'))
