import { Screen } from 'quasar'
import type { App } from 'vue'
import type { Router } from 'vue-router'
import { beginHydration, keepReplies } from '@/core/requests/prefetchedReplies'
import type { AppStore } from '@/store'
import type { MetaTag } from '@/types/pageHead'
import { assumeScreen } from './assumedScreen'
import { replayEarlyInput } from './earlyInput'

export interface InitialState {
  /** The state of the store's modules that the page has filled. */
  modules: Partial<AppStore['state']>
  /** What was loaded ahead, by the id of each load. */
  replies: Record<string, unknown>
}

type ServerHead = Partial<AppStore['state']['pageMeta']>

/** Parts within parts: each waits for its script before it looks at what the server drew. */
const DEPTH = 4

/** Goes on with a page that the website's server has drawn; nothing for an empty one. */
export function startHydration(store: AppStore) {
  // An article may bring an element with this id, but never a script.
  const text = document.querySelector('script#initial-state')?.textContent
  if (!text) return
  const { modules, replies }: InitialState = JSON.parse(text)
  const { pageMeta = {}, ...others } = modules
  for (const [name, module] of Object.entries(others))
    Object.assign(store.state[name as keyof AppStore['state']], module)
  keepReplies(replies)
  const releaseRequests = beginHydration()

  const scripts = [...document.querySelectorAll<HTMLLinkElement>('link[rel=modulepreload]')]
  const loadScripts = () => Promise.allSettled(scripts.map(({ href }) => import(/* @vite-ignore */ href)))

  return {
    loadScripts,

    /** Before the app is mounted. */
    prepare(router: Router) {
      assumeScreen(Screen, document.body.classList.contains('desktop'))
      const stop = router.afterEach(() => {
        stop()
        hydrateHead(store, pageMeta)
      })
    },

    /** Once it is: the parts take what is theirs, and then the page may change. */
    async finish(app: App) {
      const early = replayEarlyInput()
      early.restoreTexts()
      for (let round = 0; round < DEPTH; round++) {
        await Promise.all([loadScripts(), loadStyles()])
        // A part goes on a few steps later than this.
        await pause(0)
        early.restoreTexts()
      }
      const { $q } = app.config.globalProperties as { $q: { onSSRHydrated?: () => void } }
      $q.onSSRHydrated?.()
      releaseRequests()
      early.finish()
    },
  }
}

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time))

/** A part also waits for the styles of what it may show later. One that never comes must not hold the page back. */
function loadStyles(): Promise<unknown> {
  const links = [...document.querySelectorAll<HTMLLinkElement>('link[rel=stylesheet]')]
  const underWay = links.filter(({ sheet }) => !sheet)
  const settled = underWay.map(
    (link) => new Promise<unknown>((resolve) => (link.onload = link.onerror = resolve)),
  )
  return Promise.race([Promise.all(settled), pause(1000)])
}

/**
 * Puts the server's head in the place of the page's first one. Its links are the same, and some tags follow the page:
 * their live values don't travel.
 */
function hydrateHead({ state }: AppStore, serverHead: ServerHead): void {
  const { metaTags: first, metaLinks } = state.pageMeta
  const withValue = (tag: MetaTag) =>
    (tag.content === undefined && first.find(({ key }) => key === tag.key)) || tag
  Object.assign(state.pageMeta, serverHead, {
    metaTags: serverHead.metaTags?.map(withValue) ?? first,
    metaLinks,
  })
}
