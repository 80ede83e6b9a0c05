import { onMounted } from 'vue'
import { useI18n } from 'vue-i18n'
import { useRoute } from 'vue-router'
import { apiPath } from '@/core/requests/apiPath'
import { appInfo } from '@/core/build'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { showNativeDialog } from '@/core/notices/nativeDialogs'
import { TransportError } from '@/core/requests/transport'
import { get } from '@/core/requests/services'
import { useSending } from '@/core/requests/useSending'
import { useStore } from '@/store'
import type { SocialProvider } from '@/types/socialLogin'
import { loginErrorText } from '../login/loginErrors'
import { completeLogin, waitingLink, type LoginResponse } from '../login/loginService'
import { askForCode, isConfigured, providersOn, type ProviderRow } from './socialProviders'

const { platform } = appInfo

export function useSocialLogin() {
  const { t } = useI18n()
  const route = useRoute()
  const store = useStore()
  const { send } = useSending()

  const settingsOf = (provider: SocialProvider) => store.state.socialLogin.settings[provider]
  const isReady = (provider: SocialProvider) => isConfigured(settingsOf(provider))

  function prepare(provider: SocialProvider): void {
    if (!isReady(provider)) void store.dispatch('socialLogin/getSettings', provider)
  }
  onMounted(() => (['quillo', 'apple', 'google'] as const).forEach(prepare))

  async function logIn(provider: ProviderRow): Promise<void> {
    const code = await findCode(provider)
    if (code) await exchange(provider.key, code)
  }
  const signIn = (provider: ProviderRow) => send(() => loadingOverlay.during(logIn(provider)))

  async function findCode(provider: ProviderRow): Promise<string | undefined> {
    try {
      return await askForCode(provider, settingsOf(provider.key))
    } catch (error) {
      console.error(error)
      tell(t('generic.errorOccured'))
    }
  }

  async function exchange(provider: SocialProvider, code: string): Promise<void> {
    const state = waitingLink(route.query)?.queryString
    let reply: LoginResponse
    try {
      reply = await get<LoginResponse>('SOCIAL_LOGIN', apiPath`/${provider}/login`, {
        // The provider decodes `state` once before passing it on, so it needs one more encoding.
        params: { code, extra_params: platform, state: state ? encodeURIComponent(state) : undefined },
      })
    } catch (error) {
      return tell(loginErrorText(error instanceof TransportError ? error.response : undefined))
    }
    await completeLogin({ reply, routeQuery: route.query })
  }

  const tell = (message: string) =>
    showNativeDialog({ title: t('generic.error.label'), message, buttons: t('generic.ok') })

  return { providers: providersOn(platform), isReady, prepare, signIn }
}
