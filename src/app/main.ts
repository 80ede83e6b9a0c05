import { config } from '@/core/config'
import { pagePath } from '@/core/page'
import { sendApiRequest } from '@/core/request'
import { setI18n, setStore } from '@/core/sharedInstances'
import { createAppI18n } from '@/i18n'
import { createStore } from '@/store'
import { createShellApp, preloadLikelyApp } from './createShellApp'
import { prepareDevice } from './device/prepareDevice'
import { decideStart } from './start'

const { i18n } = createAppI18n()
const store = createStore()
setI18n(i18n.global)
setStore(store)

preloadLikelyApp()
void seedDataLayer()
void decideStart((isLoggedIn) => createShellApp(isLoggedIn, store, i18n))
prepareDevice()

/** The first entry of the tag manager's list tells who uses the app. */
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
