/** A client in the specialist's list of clients. */
export interface ProviderClient {
  /** The client's user id. */
  id: number
  name: string
  /** "Active", in any letter case. Any other status means that the client is blocked. */
  status: string
  clinicDetails?: ClinicDetails
}

/** What a partner clinic knows about a client. */
export interface ClinicDetails {
  firstName?: string
  lastName?: string
  clinicCode?: string
  /** Id of the client at the partner clinic, such as a phone number or a benefits code. */
  remoteId?: string
}

/** A person to choose from a list: a specialist's client, or a client's specialist. */
export interface Partner {
  id: number
  name: string
  uuid?: string
  /** A client without an account, whom a specialist added for an invoice. */
  instant?: boolean
}

/** A new client whom a specialist adds while making an appointment. */
export interface AppointmentClient {
  email: string
  fname: string
  lname: string
  /** Dial code, such as "+40". */
  phoneCountry: string
  phoneNumber: string
}

/** The clients with whom a specialist can start a session right now, and the session's default length in minutes. */
export interface InstantSessionData {
  clients?: Partner[]
  appDuration?: number
}
