/** A phone number, as every record holds it. */
export interface Phone {
  /** Country and dial code, such as "Romania (+40)". */
  phoneCountryCode?: string | null
  /** Without the dial code. */
  phoneNumber?: string | null
}
