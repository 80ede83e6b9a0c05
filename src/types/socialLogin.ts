/** Whose account one can sign in with. */
export type SocialProvider = 'quillo' | 'apple' | 'google'

/** What a provider's sign-in on the phone needs. */
export interface SocialLoginSettings {
  /** One id for each kind of client, such as "web" or "android". */
  clientIds?: { client: string; clientId: string }[]
  scopes?: string[]
}
