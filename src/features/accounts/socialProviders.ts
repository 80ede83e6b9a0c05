import { appInfo } from '@/core/build'
import { appleAuthPlugin, googleAuthPlugin, quilloAuthPlugin } from '@/plugins/socialAuth'
import type { SocialLoginSettings, SocialProvider } from '@/types/socialLogin'
import appleLogo from './images/apple.svg'
import googleLogo from './images/google.svg'
import quilloLogo from './images/quillo.svg'

export const { platform } = appInfo

interface ProviderRow {
  key: SocialProvider
  name: string
  logo: string
  /** Prepares the provider's sign-in; those without need no preparation. */
  prepare?: (idOf: (client: string) => string, success: () => void, failure: (error: unknown) => void) => void
  plugin: typeof appleAuthPlugin
  /** Codes that mean a fault; with any other the user has left by himself. */
  isFault: (code: number) => boolean
}

const oneOf =
  (...codes: number[]) =>
  (code: number) =>
    codes.includes(code)

/** In the order of their buttons. */
const providers: ProviderRow[] = [
  {
    key: 'quillo',
    name: 'Quillo',
    logo: quilloLogo,
    plugin: quilloAuthPlugin,
    prepare: (idOf, success, failure) =>
      quilloAuthPlugin.config({ clientId: idOf('web'), countryCode: 'ro' }, success, failure),
    isFault: oneOf(100, 500, 501, 502),
  },
  {
    key: 'google',
    name: 'Google',
    logo: googleLogo,
    plugin: googleAuthPlugin,
    prepare: (idOf, success, failure) =>
      googleAuthPlugin.config(idOf(platform), idOf('web'), success, failure),
    isFault: platform === 'android' ? (code) => code !== 12501 : oneOf(-1, -2, -4, -6, -7, -8),
  },
  {
    key: 'apple',
    name: 'Apple',
    logo: appleLogo,
    plugin: appleAuthPlugin,
    isFault: oneOf(1000, 1002, 1003, 1004, 1005),
  },
]

export const shownProviders = providers.filter(({ key }) => key !== 'apple' || platform !== 'android')

export const isConfigured = ({ clientIds, scopes }: SocialLoginSettings) =>
  !!clientIds?.length && !!scopes?.length

/** The authorisation code of the user's account there; nothing when the user has left. Fails with the plug-in's error. */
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
