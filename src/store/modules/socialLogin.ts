/*
 * Keeps the sign-in settings of each social provider, empty until `getSettings` has loaded them,
 * one provider at a time.
 */
import { apiPath } from '@/core/requests/apiPath'
import type { SocialLoginSettings, SocialProvider } from '@/types/socialLogin'
import { get, optional } from '@/core/requests/services'
import { defineModule } from '../typedStore'

type ProviderSettings = Record<SocialProvider, SocialLoginSettings>

/**
 * A function, so that the providers don't share the same lists.
 */
const notLoaded = (): SocialLoginSettings => ({ clientIds: [], scopes: [] })

export function buildSocialLogin() {
  const settings: ProviderSettings = { quillo: notLoaded(), apple: notLoaded(), google: notLoaded() }

  return defineModule(
    {
      state: { settings },
      getters: {},
      mutations: {
        updateSettings(state, loaded: Partial<ProviderSettings>) {
          state.settings = { ...state.settings, ...loaded }
        },
      },
    },
    {
      /** Loads a provider's settings. It doesn't reject on a failure, since there are other ways to sign in. */
      async getSettings({ fill }, provider: SocialProvider) {
        const request = get<SocialLoginSettings>('SOCIAL_LOGIN_V2', apiPath`/settings/${provider}`)
        // The reply is wrapped under its provider's name, such as `{ apple: loaded }`, because
        // `updateSettings` merges by that key and leaves the other providers as they are.
        await optional(() => fill('updateSettings', request, (loaded) => ({ [provider]: loaded })))
      },
    },
  )
}
