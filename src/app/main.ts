import '@/design-system/styles/main.scss'
import { config } from '@/core/config'
import { pagePath } from '@/core/page'
import { sendApiRequest } from '@/core/request'
import { setI18n, setStore } from '@/core/sharedInstances'
import { createAppI18n } from '@/i18n'
import { createStore } from '@/store'
import { createShellApp } from './createShellApp'
import { start } from './start'

const store = createStore()
const { i18n } = createAppI18n()
setI18n(i18n.global)
setStore(store)

void start((app) => createShellApp(app, { store, i18n }))
void seedDataLayer()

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
