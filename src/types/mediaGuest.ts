/** Who speaks in an episode, or wrote an article. */
export interface MediaGuest {
  name: string
  /** The person's work. */
  title?: string
  pemixDomainName?: string
  /** Slug of the specialist's public profile; elsewhere `pemixUrl`, `providerUrl` or `profileURL`. */
  pemixSpecialistUrl?: string
  /** Markup; the first is preferred. */
  pemixSpecialistDescription?: string
  description?: string
  pemixSpecialities?: string[]
  pemixAvatarId?: string
  profileImage?: { fileName: string }
}
