export type SocialProvider = 'quillo' | 'apple' | 'google'

export interface SocialLoginSettings {
  /** One client id for each platform, such as "web" or "android". */
  clientIds?: { client: string; clientId: string }[]
  scopes?: string[]
}
