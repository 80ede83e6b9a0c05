/** A specialist as the search finds one. */
export interface SpecialistCard {
  /** Slug of the public profile; `providerUrl`, `pemixURL` and `profileURL` in other records. */
  pemixUrl?: string
  name: string
  /** The photo's key. */
  imgSrc?: string
  /** A ready address, in records that the app makes itself. */
  img?: string
  /** Codes. */
  domain?: string
  speciality?: string
  /** A ready name, in records that the app makes itself. */
  specialityName?: string
  /** 0 to 5. */
  rating?: number
  reviews?: number
  /** Sessions held. */
  appCount?: number
  /** Years on the platform. */
  yearCount?: number
  /** Of a first session. */
  price?: number
  currency?: string
}

export interface SpecialistsPage {
  /** All pages so far, once more were loaded. */
  content: SpecialistCard[]
  totalElements: number
  totalPages: number
}
