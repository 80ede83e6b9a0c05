/** What anybody may know of a specialist, beside the public profile. */
export interface SpecialistDetails {
  /** The specialist as a user; `providerUserId` in the records of a booking. */
  userID: number
  /** Slug of the public profile; `pemixUrl`, `pemixURL` and `profileURL` in other records. */
  providerUrl: string
  /** Full name. */
  name: string
  /** A path below "/rest". */
  photoSrc?: string
  /** Markup from the specialist. */
  descriptionFull?: string
  /** The signed-in client may book. */
  canBookFrom?: boolean
  /** The start of a conversation that a help request led to. */
  proactiveSearchMessage?: string
}
