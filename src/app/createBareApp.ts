import { createApp, type App, type Component } from 'vue'
import type { Router } from 'vue-router'
import { installControls } from '@/design-system/installControls'
import { applyLocale, loadTexts, type AppI18n } from '@/i18n'
import { splashScreen } from '@/plugins/splashScreen'
import { afterFirstPaint } from '@/core/afterFirstPaint'
import { isWebsite } from '@/core/build'
import { isReachable, loadPage } from '@/core/navigation/navigation'
import { isPublicPage, isVideoPage } from '@/core/navigation/page'
import { hint } from '@/core/notices/hint'
import { getI18n } from '@/core/sharedInstances'
import { hideBrokenPictures } from './hideBrokenPictures'
import { ignoreStrayTaps } from './ignoreStrayTaps'
import { watchSession } from './watchSession'
import { leaveNewTabsToBrowser } from './website/newTabs'

/** Creates a Vue app with what every page needs: Quasar and the translated texts. */
export function createBareApp(root: Component, i18n: AppI18n, create = createApp, request?: object): App {
  const app = create(root)
  installControls(app, request)
  if (!import.meta.env.SSR) applyLocale(i18n.global.locale.value)
  app.use(i18n)
  return app
}

/** Tells visitors of a page that couldn't start that its buttons do nothing until the page is loaded again. */
function offerReload(): void {
  const { t } = getI18n()
  const mayReload = () => !window.earlyInput?.texts.size || window.confirm(t('app.unsaved.leave'))
  const reload = async () => {
    if ((await isReachable(location.href)) && mayReload()) location.reload()
  }
  hint.error({
    title: t('generic.serverError'),
    permanent: true,
    actions: [{ label: t('generic.retry'), handler: reload, noDismiss: true }, { label: t('generic.close') }],
  })
}

/** Mounts the app once its first screen has loaded. */
export async function showApp(app: App, router: Router): Promise<void> {
  app.use(router)
  const failedPages = new Set<string>()
  router.onError(async (error, { fullPath }, from) => {
    console.error(error)
    hint.error({ title: getI18n().t('generic.serverError') })
    // Firefox doesn't request a lost script again until the page is reloaded. So when the same page fails to open a
    // second time, the browser loads it.
    const isRepeated = failedPages.has(fullPath)
    failedPages.add(fullPath)
    if (isRepeated && (await isReachable(fullPath)) && router.currentRoute.value === from) loadPage(fullPath)
  })
  try {
    await router.isReady()
  } catch (error) {
    // If the first screen fails to load, a page from the server stays as it is: it can be read, and its links work.
    // Other pages are empty, and the app is mounted, so that signed-in users see its menus and can go elsewhere.
    if (isWebsite && 'serverRendered' in document.body.dataset) {
      // Otherwise, a link to a heading would let the router try again, and fail again.
      router.options.history.destroy()
      offerReload()
      throw error
    }
  }
  watchSession()
  hideBrokenPictures()
  ignoreStrayTaps()
  app.mount('#app')
  if (isWebsite) leaveNewTabsToBrowser()
  splashScreen.hide()
  // All languages are loaded in advance, so that the user can change the language while offline. A video session has no
  // language switch, and its call needs the bandwidth. A public page reloads to change the language.
  if (!isVideoPage() && !isPublicPage()) afterFirstPaint(() => setTimeout(() => void loadTexts(), 300))
}
