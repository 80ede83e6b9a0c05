import { createHead } from '@unhead/vue/server'
import { createSSRApp } from 'vue'
import { renderToString, type SSRContext } from 'vue/server-renderer'
import { createMemoryHistory } from 'vue-router'
import { getStore, setI18n } from '@/core/sharedInstances'
import { createAppI18n } from '@/i18n'
import { openStore } from '../../services'
import { visitorLocale } from '../../visitorLocale'
import { assumeScreen } from '../hydration/assumedScreen'
import { createWebsite } from '../createWebsite'
import { serializeState, watchModules } from '../hydration/serializeState'
import { isServerRendered } from './renderedRoutes'
import { quasarTexts } from './quasarTexts'

export interface RenderedPage {
  /** The content of "#app". */
  html: string
  head: ReturnType<typeof createHead>
  /** What the control kit adds to the body. */
  bodyClasses: string
  /** The sources whose styles and scripts the page needs. */
  sources: Set<string>
  /** What the browser takes over, as text for a script element. */
  state: string
}

/** Draws a page as a visitor sees it first; nothing for one that is left to the browser. */
export async function renderPage(
  address: string,
  headers: Headers,
): Promise<RenderedPage | { location: string } | undefined> {
  const { i18n } = createAppI18n()
  i18n.global.locale.value = visitorLocale()
  setI18n(i18n.global)
  const touched = watchModules(openStore())
  const head = createHead()
  const context: SSRContext = { req: { headers: Object.fromEntries(headers) }, res: {} }
  const { app, router } = createWebsite(i18n, {
    create: createSSRApp,
    history: createMemoryHistory(),
    head,
    request: context,
  })
  // The kit's own is one for all pages.
  const { $q } = app.config.globalProperties
  $q.screen = { ...$q.screen, lt: { ...$q.screen.lt }, gt: { ...$q.screen.gt } }
  assumeScreen($q.screen, !!$q.platform.is.desktop)
  const words = quasarTexts(i18n.global.locale.value)
  if (words) $q.lang.set(words)
  // A page with a gap would be taken for whole.
  app.config.throwUnhandledErrorInProduction = true
  app.use(router)
  await router.push(address)
  const variables = globalThis.ssrVariables!
  if (variables.location) return { location: variables.location }
  const { name, redirectedFrom, fullPath } = router.currentRoute.value
  if (redirectedFrom) return { location: fullPath }
  if (!isServerRendered(name)) return

  router.beforeEach((to) => {
    variables.location ??= to.fullPath
    return false
  })
  const html = await renderToString(app, context)
  // A page that has just sent the visitor elsewhere needs a moment to get to the guard.
  await new Promise(setImmediate)
  if (variables.location) return { location: variables.location }
  if (variables.failure) throw variables.failure

  return {
    html,
    head,
    bodyClasses: context._meta.bodyClasses,
    sources: context.modules,
    state: serializeState(getStore(), touched),
  }
}
