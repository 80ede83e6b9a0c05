import { useHead } from '@unhead/vue'
import type { App } from 'vue'
import { usePemixRoute } from '@/core/navigation/pemixRoute'
import { getI18n, getStore } from '@/core/sharedInstances'
import { countVisit } from './countVisit'
import { checkAppVersion } from './device/appVersion'
import { handleDeepLinks } from './device/deepLinks'
import { initPushNotifications } from './device/pushNotifications'

/** Handles links to the app, push notifications and new versions, and fills the document's head. */
export function connectPhone(app: App): void {
  const { t } = getI18n()
  // `countVisit` reads the URL with which the app was opened, so it runs before `handleDeepLinks` can change the route.
  countVisit(app)
  app.runWithContext(() => {
    useHead({
      title: () => getStore().state.pageMeta.pageTitle,
      meta: [
        { name: 'smartbanner:price', content: () => t('public.specialistSearch.free') },
        { name: 'smartbanner:price-suffix-apple', content: () => t('generic.onAppStore') },
        { name: 'smartbanner:price-suffix-google', content: () => t('generic.onGooglePlay') },
        { name: 'smartbanner:button', content: () => t('generic.install') },
      ],
    })
    handleDeepLinks()
    initPushNotifications(usePemixRoute())
  })
  checkAppVersion()
}
