/** A person who speaks in an episode or wrote an article. */
export interface MediaGuest {
  name: string
  /** The person's profession, shown if there is no `pemixDomainName`. */
  title?: string
  pemixDomainName?: string
  /** Slug of the specialist's public profile. Other records call it `pemixUrl`, `providerUrl` or `profileURL`. */
  pemixSpecialistUrl?: string
  /** HTML. If it is missing, `description` is shown instead. */
  pemixSpecialistDescription?: string
  description?: string
  pemixSpecialities?: string[]
  pemixAvatarId?: string
  profileImage?: { fileName: string }
}
