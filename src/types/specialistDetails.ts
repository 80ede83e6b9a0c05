/** Public details of a specialist, which are loaded separately from the public profile. */
export interface SpecialistDetails {
  /** The specialist's user id. Records of a booking call it `providerUserId`. */
  userID: number
  /** Slug of the public profile. Other records call it `pemixUrl`, `pemixURL` or `profileURL`. */
  providerUrl: string
  /** Full name. */
  name: string
  /** Path of the photo, relative to "/rest". */
  photoSrc?: string
  /** HTML that the specialist wrote. */
  descriptionFull?: string
  /** The logged-in client may book sessions with this specialist. */
  canBookFrom?: boolean
  /** The specialist's greeting, which clients see in a new chat. */
  proactiveSearchMessage?: string
}
