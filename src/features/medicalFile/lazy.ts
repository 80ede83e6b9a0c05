/**
 * Imports the code of a screen only when its function is called.
 */
export const medicalFileScreens = {
  ClientMedicalFile: () => import('./ClientMedicalFile.vue'),
  SpecialistMedicalFile: () => import('./SpecialistMedicalFile.vue'),
}
