import { createApp, type App, type Component } from 'vue'
import type { Router } from 'vue-router'
import { installControls } from '@/design-system/installControls'
import { applyLocale, loadTexts, type AppI18n } from '@/i18n'
import { splashScreen } from '@/plugins/splashScreen'
import { afterFirstPaint } from '@/core/afterFirstPaint'
import { isWebsite } from '@/core/build'
import { isPublicPage, isVideoPage } from '@/core/navigation/page'
import { hint } from '@/core/notices/hint'
import { getI18n } from '@/core/sharedInstances'
import { hideBrokenPictures } from './hideBrokenPictures'
import { watchPerson } from './watchPerson'
import { leaveNewTabsToBrowser } from './website/newTabs'

/** What a page needs to be drawn: controls and texts. */
export function createBareApp(root: Component, i18n: AppI18n, create = createApp, request?: object): App {
  const app = create(root)
  installControls(app, request)
  if (!import.meta.env.SSR) applyLocale(i18n.global.locale.value)
  app.use(i18n)
  return app
}

/** Shows the app together with its first screen. */
export async function showApp(app: App, router: Router): Promise<void> {
  app.use(router)
  router.onError((error) => {
    console.error(error)
    hint.error({ title: getI18n().t('generic.serverError') })
  })
  // A screen that doesn't load leaves the frame, from which the user can go on.
  await router.isReady().catch(() => {})
  watchPerson()
  hideBrokenPictures()
  app.mount('#app')
  if (isWebsite) leaveNewTabsToBrowser()
  splashScreen.hide()
  // A later switch of language then needs no network. A video session has none, and needs the line for its call;
  // a public page is loaded anew.
  if (!isVideoPage() && !isPublicPage()) afterFirstPaint(() => setTimeout(() => void loadTexts(), 300))
}
