/**
 * A user's personal details, as the profile's "Personal" tab edits them. Some missing values arrive as the string
 * "null".
 */
export interface PersonalDetails {
  /** The e-mail address with which the user logs in. */
  username?: string
  /** First name. `UserDetails` calls it `firstName`. */
  name?: string
  surname?: string
  /** ISO country code, such as "RO". */
  countryId?: string
  /** Codes for Romanian counties and for the sectors of Bucharest, names for all other places. */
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
  /** Epoch milliseconds. The back end sends them as a string. */
  birthDate?: number | string
  studiesId?: string
  /** Time zone, such as "Europe/Bucharest". */
  timezone?: string
  photoPath?: string
}
