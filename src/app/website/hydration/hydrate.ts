import { Screen } from 'quasar'
import type { App } from 'vue'
import type { Router } from 'vue-router'
import { beginHydration, keepReplies } from '@/core/requests/prefetchedReplies'
import { supportKeyboards } from '@/design-system/keyboardSupport'
import type { AppStore } from '@/store'
import type { MetaTag } from '@/types/pageHead'
import { assumeScreen } from './assumedScreen'
import { replayEarlyInput } from './earlyInput'

export interface InitialState {
  /** The state of the store modules that changed while the server rendered the page. */
  modules: Partial<AppStore['state']>
  /** The replies that the server prefetched. Each key is the `useId()` of the `useLoad` that sent the request. */
  replies: Record<string, unknown>
}

type ServerHead = Partial<AppStore['state']['pageMeta']>

/** How deep async components are nested. Hydration takes one round per level, since parents hydrate before children. */
const DEPTH = 4

/**
 * Fills the store with the server's state, and holds back all requests until the page is hydrated. Returns undefined
 * when the server sent an empty page, which has nothing to hydrate.
 */
export function startHydration(store: AppStore) {
  // The selector says `script`, because the HTML of an article may contain another element with the same id.
  const text = document.querySelector('script#initial-state')?.textContent
  if (!text) return
  const { modules, replies }: InitialState = JSON.parse(text)
  const { pageMeta = {}, ...others } = modules
  for (const [name, module] of Object.entries(others))
    Object.assign(store.state[name as keyof AppStore['state']], module)
  keepReplies(replies)
  const releaseRequests = beginHydration()
  // iPads say that they are Macs, so the server renders for a computer. Quasar changes this class to "mobile" as soon as
  // it is installed.
  const isDesktop = document.body.classList.contains('desktop')

  const scripts = [...document.querySelectorAll<HTMLLinkElement>('link[rel=modulepreload]')]
  const loadScripts = () => Promise.allSettled(scripts.map(({ href }) => import(/* @vite-ignore */ href)))

  return {
    loadScripts,

    /** Call this before the app is mounted: it sets the screen size and the page's head that the server used. */
    prepare(router: Router) {
      assumeScreen(Screen, isDesktop)
      const stop = router.afterEach(() => {
        stop()
        hydrateHead(store, pageMeta)
        removeForeignElements()
      })
    },

    /** Call this after mounting. It waits until all components are hydrated, and then lets the app send requests. */
    async finish(app: App) {
      const early = replayEarlyInput()
      early.restoreTexts()
      for (let round = 0; round < DEPTH; round++) {
        await Promise.all([loadScripts(), loadStyles()])
        // A component hydrates a few microtasks after its script has loaded.
        await pause(0)
        early.restoreTexts()
      }
      const { $q } = app.config.globalProperties as { $q: { onSSRHydrated?: () => void } }
      $q.onSSRHydrated?.()
      // Quasar has just detected the browser anew.
      supportKeyboards()
      releaseRequests()
      early.finish()
    },
  }
}

/**
 * Removes the elements that browser extensions, such as grammar checkers, have put in front of fields. Otherwise
 * hydration would replace these fields, and lose what the visitor has typed.
 */
function removeForeignElements(): void {
  const foreign = [...document.querySelectorAll('#app :not(:defined)')]
  // Only empty elements are removed, since extensions that read aloud put the page's words into elements of their own.
  // Inner elements come first, so that the outer ones are empty, too.
  for (const element of foreign.reverse()) if (!element.hasChildNodes()) element.remove()
}

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time))

/**
 * Vite runs an async component's script only after its stylesheets have loaded, so hydration waits for them, too. After
 * a second it goes on, since a stylesheet that never loads mustn't block the page.
 */
function loadStyles(): Promise<unknown> {
  const links = [...document.querySelectorAll<HTMLLinkElement>('link[rel=stylesheet]')]
  const loading = links.filter(({ sheet }) => !sheet)
  const settled = loading.map(
    (link) => new Promise<unknown>((resolve) => (link.onload = link.onerror = resolve)),
  )
  return Promise.race([Promise.all(settled), pause(1000)])
}

/** Sets the page's title and meta tags to those that the server rendered. The router has just set the default ones. */
function hydrateHead({ state }: AppStore, serverHead: ServerHead): void {
  const { metaTags: defaultTags, metaLinks } = state.pageMeta
  // The content of some tags is a function, which the server can't send. These tags are taken from the default ones.
  const withValue = (tag: MetaTag) =>
    (tag.content === undefined && defaultTags.find(({ key }) => key === tag.key)) || tag
  Object.assign(state.pageMeta, serverHead, {
    metaTags: serverHead.metaTags?.map(withValue) ?? defaultTags,
    metaLinks,
  })
}
