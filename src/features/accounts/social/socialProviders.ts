import type { AppInfo } from '@/core/build'
import { appleAuthPlugin, googleAuthPlugin, quilloAuthPlugin } from '@/plugins/socialAuth'
import type { SocialLoginSettings, SocialProvider } from '@/types/socialLogin'
import appleLogo from './images/apple.svg'
import googleLogo from './images/google.svg'
import quilloLogo from './images/quillo.svg'

export interface ProviderRow {
  key: SocialProvider
  name: string
  logo: string
  plugin: typeof appleAuthPlugin
  /** Configures the Cordova plugin before the login. `idOf("android")` returns the OAuth client id for Android. */
  prepare?: (idOf: (client: string) => string, success: () => void, failure: (error: unknown) => void) => void
  /** Whether an error code means a real error. Any other code means that the user cancelled the login. */
  isFault: (code: number) => boolean
}

const oneOf =
  (...codes: number[]) =>
  (code: number) =>
    codes.includes(code)

/** Returns the services with which users can log in on a platform, in the order of their buttons. */
export function providersOn(platform: AppInfo['platform']): ProviderRow[] {
  const isAndroid = platform === 'android'
  const quillo: ProviderRow = {
    key: 'quillo',
    name: 'Quillo',
    logo: quilloLogo,
    plugin: quilloAuthPlugin,
    prepare: (idOf, success, failure) =>
      quilloAuthPlugin.config({ clientId: idOf('web'), countryCode: 'ro' }, success, failure),
    isFault: oneOf(100, 500, 501, 502),
  }
  const google: ProviderRow = {
    key: 'google',
    name: 'Google',
    logo: googleLogo,
    plugin: googleAuthPlugin,
    prepare: (idOf, success, failure) =>
      googleAuthPlugin.config(idOf(platform), idOf('web'), success, failure),
    isFault: isAndroid ? (code) => code !== 12501 : oneOf(-1, -2, -4, -6, -7, -8),
  }
  const apple: ProviderRow = {
    key: 'apple',
    name: 'Apple',
    logo: appleLogo,
    plugin: appleAuthPlugin,
    isFault: oneOf(1000, 1002, 1003, 1004, 1005),
  }
  return isAndroid ? [quillo, google] : [quillo, google, apple]
}

export const isConfigured = ({ clientIds, scopes }: SocialLoginSettings) =>
  !!clientIds?.length && !!scopes?.length

/**
 * Returns the code that the back end exchanges for a session, or undefined if the user cancelled. Rejects with the
 * plug-in's error.
 */
export async function askForCode(
  { key, prepare, plugin, isFault }: ProviderRow,
  { clientIds = [], scopes = [] }: SocialLoginSettings,
): Promise<string | undefined> {
  const idOf = (client: string) => {
    const entry = clientIds.find((candidate) => candidate.client === client)
    if (!entry) throw new Error(`The settings of ${key} lack the client "${client}"`)
    return entry.clientId
  }
  await new Promise<void>((success, failure) => (prepare ? prepare(idOf, success, failure) : success()))
  try {
    return await new Promise((success, failure) => plugin.loginWithScopes(scopes, success, failure))
  } catch (code) {
    if (typeof code !== 'number' || isFault(code)) throw code
    console.warn(`${key} ended with ${code}`)
    return undefined
  }
}
