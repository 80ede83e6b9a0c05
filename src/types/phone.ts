/** The fields of a phone number, which several records share. */
export interface Phone {
  /** Country and dial code, such as "Romania (+40)". */
  phoneCountryCode?: string | null
  /** Without the dial code. */
  phoneNumber?: string | null
}
