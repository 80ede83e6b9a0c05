/**
 * Maps the names of the pages to functions that import them on demand.
 */
export const appointmentScreens = {
  ClientAppointments: () => import('./ClientAppointments.vue'),
  SpecialistAppointments: () => import('./SpecialistAppointments.vue'),
  DisplayAppointments: () => import('./DisplayAppointments.vue'),
}
