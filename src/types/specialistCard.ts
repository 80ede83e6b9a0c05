/** A specialist in the search results. */
export interface SpecialistCard {
  /** Slug of the public profile. Other records call it `providerUrl`, `pemixURL` or `profileURL`. */
  pemixUrl?: string
  name: string
  /** Id of the photo, from which the component `SpecialistPhoto` makes the URL. */
  imgSrc?: string
  /** Full URL of the photo, for a card that has no `imgSrc`. */
  img?: string
  /** Codes of the domain and the speciality. */
  domain?: string
  speciality?: string
  /** Name of the speciality, for a card that has no `speciality` code. */
  specialityName?: string
  /** From 0 to 5. */
  rating?: number
  reviews?: number
  /** Number of sessions held. */
  appCount?: number
  /** Number of years on the platform. */
  yearCount?: number
  /** Price of a client's first session. */
  price?: number
  currency?: string
}

export interface SpecialistsPage {
  content: SpecialistCard[]
  totalElements: number
  totalPages: number
}
