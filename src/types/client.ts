/** A specialist's client, as the clients page lists one. */
export interface ProviderClient {
  /** The client as a user. */
  id: number
  name: string
  /** "Active", or else blocked. */
  status: string
  clinicDetails?: ClinicDetails
}

/** How a partner clinic knows a client. */
export interface ClinicDetails {
  firstName?: string
  lastName?: string
  clinicCode?: string
  /** The client's number there. */
  remoteId?: string
}

/** Somebody to choose from a list: a client, or a client's specialist. */
export interface Partner {
  id: number
  name: string
  uuid?: string
  /** A client without an account, entered for an invoice. */
  instant?: boolean
}

/** A client whom a specialist enters while making an appointment. */
export interface AppointmentClient {
  email: string
  fname: string
  lname: string
  /** A dial code, such as "+40". */
  phoneCountry: string
  phoneNumber: string
}

/** With whom a specialist can start a session at once, and its usual length in minutes. */
export interface InstantSessionData {
  clients?: Partner[]
  appDuration?: number
}
