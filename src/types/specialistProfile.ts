/** The public profile of a specialist. */
export interface SpecialistProfile {
  profile: Partial<SpecialistIdentity>
  /** The specialist can be written to from the profile. */
  showChat?: boolean
  educations?: Qualification[]
  licenses?: Qualification[]
  memberships?: Qualification[]
  /** The country of the licence. */
  licensedIn?: string
  /** Slug of the profile, added by the app; `providerUrl`, `pemixURL` and `profileURL` in other records. */
  pemixUrl?: string
}

export interface SpecialistIdentity {
  /** The specialist as a user; `providerUserId` in the records of a booking. */
  userID: number
  /** The profile; articles, paid chats and bookings name the specialist by it. */
  profileID: number
  fName: string
  lName: string
  profession: string
  specialization: string
  /** Its name, and the code by which the search finds others. */
  mainSpeciality: string
  mainSpecialityCode: string
  description: string
  /** A path below "/rest". */
  photoSrc: string
  /** 0 to 5. */
  rating: number
  ratingCount: number
  /** Indicative, for when nothing can be booked. */
  price: number | string
  currency: string
  sendMoneyBack: boolean
  domainObjs: { code: string }[]
  /** Names of further specialities. */
  specs: string[]
  /** Names of the spoken languages. */
  langs: string[]
  linkedInLink: string
  facebookLink: string
  twitterLink: string
}

/** An education, a licence or a membership; the dates are texts. */
export interface Qualification {
  id: number
  /** Its name. */
  denumire: string
  comment?: string
  startDate?: string
  endDate?: string
}
