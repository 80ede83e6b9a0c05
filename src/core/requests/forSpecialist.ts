/** Whose tab an administrator works on; the signed-in user's own without one. */
export type SpecialistId = number | string

/** The options of a request about that specialist. */
export const forSpecialist = (specialistId?: SpecialistId) => ({
  params: { specialistID: specialistId || undefined },
})
