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
  /** The HTML inside "#app". */
  html: string
  head: ReturnType<typeof createHead>
  /** The classes that Quasar sets on the body, such as "desktop". */
  bodyClasses: string
  /** The source files of the rendered components. The browser needs their styles and scripts. */
  sources: Set<string>
  /** The state with which the browser starts hydration, as text for a script element. */
  state: string
}

/**
 * Renders the page at an address. Returns a `location` when the visitor must be redirected, and undefined when only the
 * browser renders this page.
 */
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
  // Quasar shares one `$q.screen` between all rendered pages, so this page gets its own copy.
  const { $q } = app.config.globalProperties
  $q.screen = { ...$q.screen, lt: { ...$q.screen.lt }, gt: { ...$q.screen.gt } }
  assumeScreen($q.screen, !!$q.platform.is.desktop)
  const texts = quasarTexts(i18n.global.locale.value)
  if (texts) $q.lang.set(texts)
  // In production, Vue only logs a component's error and renders the page without it. Here the whole page must fail, so
  // that the browser renders it instead.
  app.config.throwUnhandledErrorInProduction = true
  app.use(router)
  await router.push(address)
  const variables = globalThis.ssrVariables!
  if (variables.location) return { location: variables.location }
  const { name, redirectedFrom, fullPath } = router.currentRoute.value
  if (redirectedFrom) return { location: fullPath }
  if (!isServerRendered(name)) return

  // If a component navigates while it renders, the visitor is redirected to the new route.
  router.beforeEach((to) => {
    variables.location ??= to.fullPath
    return false
  })
  const html = await renderToString(app, context)
  // If a component has just started to navigate, `location` is set a moment later, so this waits for it.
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
