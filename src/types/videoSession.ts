/** The two sides of a session, as addresses and messages name them. */
export type Party = 'customer' | 'provider'

/** What admits somebody to the video service. Never logged. */
export interface VideoSessionTokens {
  apiKey: string
  sessionId: string
  token: string
  partnerName: string
}

/** All in milliseconds. */
export interface AppointmentTimes {
  start: number
  duration: number
  /** How much longer than its duration the session may go on. */
  extra: number
  /** By the back end's clock. */
  now: number
}

/** The back end's answer to a request on the heartbeat socket. */
export interface HeartbeatResult {
  /** 0 or more when it is accepted. */
  errorCode: number
  errorMessage?: string
  translationKey?: string
  type?: string
  stackTrace?: unknown
}
