/**
 * The dashboard's code is imported only when this function is called.
 */
export const specialistDashboard = () => import('./SpecialistDashboard.vue')
