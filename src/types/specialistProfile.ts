export interface SpecialistProfile {
  profile: Partial<SpecialistIdentity>
  /** Clients can write to the specialist from the profile page. */
  showChat?: boolean
  educations?: Qualification[]
  licenses?: Qualification[]
  memberships?: Qualification[]
  /** The country in which the specialist is licensed. */
  licensedIn?: string
  /** Slug of the profile, added by the app. Other records call it `providerUrl`, `pemixURL` or `profileURL`. */
  pemixUrl?: string
}

export interface SpecialistIdentity {
  /** The specialist's user id. `BookingSpecialist` calls it `providerUserId`. */
  userID: number
  /** Id of the profile. Articles and paid chats refer to the specialist by this id, not by the user id. */
  profileID: number
  fName: string
  lName: string
  profession: string
  specialization: string
  /** Name of the main speciality, and its code, with which the app finds similar specialists. */
  mainSpeciality: string
  mainSpecialityCode: string
  description: string
  /** Path of the photo, relative to "/rest". */
  photoSrc: string
  /** From 0 to 5. */
  rating: number
  ratingCount: number
  /** A typical price, shown if no appointment can be booked at the moment. */
  price: number | string
  currency: string
  sendMoneyBack: boolean
  domainObjs: { code: string }[]
  /** Names of all specialities except for the main one. */
  specs: string[]
  /** Names of the languages that the specialist speaks. */
  langs: string[]
  linkedInLink: string
  facebookLink: string
  twitterLink: string
}

/** An education, a licence or a membership. Its dates are years, as strings. */
export interface Qualification {
  id: number
  /** Name of the qualification. */
  denumire: string
  comment?: string
  startDate?: string
  endDate?: string
}
