/*
 * Sets up head tags, deep links, push notifications and analytics during setup, but leaves the
 * version check and the end of the splash screen until the root is mounted. It must be called
 * synchronously in a component's setup, because `useI18n` and `onMounted` need the current
 * instance.
 */
import { useHead } from '@unhead/vue'
import { onMounted } from 'vue'
import { useI18n } from 'vue-i18n'
import { usePemixAnalyticsInit } from '@/core/pemixAnalytics'
import { usePemixRoute } from '@/core/pemixRoute'
import { splashScreen } from '@/plugins/splashScreen'
import { checkAppVersion } from './device/appVersion'
import { handleDeepLinks } from './device/deepLinks'
import { initPushNotifications } from './device/pushNotifications'

/** What the roots of both apps do: the page's head, links and notices from outside, the app's version. */
export function useRoot(titleKey: string): void {
  const { t } = useI18n()

  useHead({
    // Title and contents are functions, so they follow a change of language.
    title: () => `${t(titleKey)} - Orvia [PEMIX]`,
    meta: [
      { name: 'smartbanner:price', content: () => t('public.specialistSearch.free') },
      { name: 'smartbanner:price-suffix-apple', content: () => t('generic.onAppStore') },
      { name: 'smartbanner:price-suffix-google', content: () => t('generic.onGooglePlay') },
      { name: 'smartbanner:button', content: () => t('generic.install') },
    ],
  })
  handleDeepLinks()
  initPushNotifications(usePemixRoute())
  usePemixAnalyticsInit()()

  onMounted(() => {
    checkAppVersion()
    splashScreen.hide()
  })
}
