import { useHead } from '@unhead/vue'
import type { App } from 'vue'
import { config } from '@/core/config'
import { pagePath } from '@/core/navigation/page'
import { usePemixAnalyticsInit } from '@/core/analytics/pemixAnalytics'
import { usePemixRoute } from '@/core/navigation/pemixRoute'
import { sendApiRequest } from '@/core/requests/request'
import { getI18n } from '@/core/sharedInstances'
import { checkAppVersion } from './device/appVersion'
import { handleDeepLinks } from './device/deepLinks'
import { initPushNotifications } from './device/pushNotifications'

/** Lets the world outside in: links, notices, a new version; and tells it whose page this is. */
export function connectPhone(app: App, titleKey: string): void {
  const { t } = getI18n()
  app.runWithContext(() => {
    useHead({
      title: () => `${t(titleKey)} - Orvia [PEMIX]`,
      meta: [
        { name: 'smartbanner:price', content: () => t('public.specialistSearch.free') },
        { name: 'smartbanner:price-suffix-apple', content: () => t('generic.onAppStore') },
        { name: 'smartbanner:price-suffix-google', content: () => t('generic.onGooglePlay') },
        { name: 'smartbanner:button', content: () => t('generic.install') },
      ],
    })
    // Links from outside are counted by it.
    usePemixAnalyticsInit()()
    handleDeepLinks()
    initPushNotifications(usePemixRoute())
  })
  checkAppVersion()
  void seedDataLayer()
}

/** Tells the tag manager who uses the app. */
async function seedDataLayer(): Promise<void> {
  const audience = pagePath().includes('/provider') ? 'specialist' : 'customer'
  try {
    const entry = await sendApiRequest({
      type: 'GET',
      modulePath: config.MODULE_PATHS.PEMIX_V2,
      path: `/public/${audience}/dataLayer`,
    })
    window.dataLayer?.push(entry)
  } catch (error) {
    console.error(error)
  }
}
