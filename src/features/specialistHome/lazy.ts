/**
 * Defers loading the tiles' component until the function is called.
 */
export const specialistHomeScreens = { SpecialistHomeTiles: () => import('./SpecialistHomeTiles.vue') }
