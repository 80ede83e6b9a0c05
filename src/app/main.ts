import '@/design-system/styles/main.scss'
import { config } from '@/core/config'
import { pagePath } from '@/core/page'
import { sendApiRequest } from '@/core/request'
import { createShellApp } from './createShellApp'
import { createInstances } from './instances'
import { start } from './start'

const instances = createInstances()
void start((app) => createShellApp(app, instances))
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
