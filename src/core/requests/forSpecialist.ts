/**
 * The id of the specialist whose profile is edited. It is only needed when an administrator edits somebody else's
 * profile.
 */
export type SpecialistId = number | string

/** The options of a request that loads or changes data of this specialist. */
export const forSpecialist = (specialistId?: SpecialistId) => ({
  params: { specialistID: specialistId || undefined },
})
