/** The two participants of a session, as URLs and socket messages name them. */
export type Party = 'customer' | 'provider'

/** Credentials for joining a session at the video service. They must never be logged. */
export interface VideoSessionTokens {
  apiKey: string
  sessionId: string
  token: string
  partnerName: string
}

/** `start` and `now` are epoch milliseconds. `duration` and `extra` are lengths in milliseconds. */
export interface AppointmentTimes {
  start: number
  duration: number
  /** How much longer than `duration` the session may last. */
  extra: number
  /** The current time at the back end. */
  now: number
}

/** The back end's reply when the app asks to join or close a video session. */
export interface HeartbeatResult {
  /** 0 or more if the back end accepted the request. */
  errorCode: number
  errorMessage?: string
  translationKey?: string
  type?: string
  stackTrace?: unknown
}
