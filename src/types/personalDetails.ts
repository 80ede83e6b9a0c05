/** A user's personal details, as the personal tab edits them. Some missing values arrive as the text "null". */
export interface PersonalDetails {
  /** The e-mail address for signing in. */
  username?: string
  /** First name; `firstName` in the user's own details. */
  name?: string
  /** Family name. */
  surname?: string
  /** Two letters, such as "RO". */
  countryId?: string
  /** In Romania the codes of county and city, elsewhere their names. */
  state?: string
  city?: string
  address?: string
  zipCode?: string
  /** Country and dial code, such as "Romania (+40)". */
  phoneCountryCode?: string | null
  /** Without the dial code. */
  phoneNumber?: string
  verifiedPhoneNumber?: boolean
  /** The personal identification number. */
  ssn?: string
  genderId?: string
  /** Epoch milliseconds. */
  birthDate?: number | string
  studiesId?: string
  /** Such as "Europe/Bucharest". */
  timezone?: string
  photoPath?: string
}
