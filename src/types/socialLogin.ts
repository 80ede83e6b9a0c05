/** The companies whose accounts can be used to log in. */
export type SocialProvider = 'quillo' | 'apple' | 'google'

/** Settings for logging in with an account of a `SocialProvider`. */
export interface SocialLoginSettings {
  /** One client id for each platform, such as "web" or "android". */
  clientIds?: { client: string; clientId: string }[]
  scopes?: string[]
}
