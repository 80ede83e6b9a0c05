import { keepReplies } from '@/core/requests/loadedAhead'
import type { AppStore } from '@/store'
import type { MetaTag } from '@/types/pageHead'

export interface HandedOver {
  /** The state of the store's modules that the page has filled. */
  modules: Partial<AppStore['state']>
  /** What was loaded ahead, by the id of each load. */
  replies: Record<string, unknown>
}

type DrawnHead = Partial<AppStore['state']['pageMeta']>

/** Fills the store with what the website's server has loaded for this page, and gives the head that it drew. */
export function takeOver({ state }: AppStore): DrawnHead | undefined {
  const text = document.getElementById('handed-over')?.textContent
  if (!text) return
  const { modules, replies }: HandedOver = JSON.parse(text)
  const { pageMeta = {}, ...others } = modules
  for (const [name, module] of Object.entries(others))
    Object.assign(state[name as keyof typeof state], module)
  keepReplies(replies)
  return pageMeta
}

/**
 * Puts the server's head in the place of the page's first one. Its links are the same, and some tags follow the page:
 * their live values don't travel.
 */
export function takeOverHead({ state }: AppStore, drawn: DrawnHead): void {
  const { metaTags: first, metaLinks } = state.pageMeta
  const withValue = (tag: MetaTag) =>
    (tag.content === undefined && first.find(({ key }) => key === tag.key)) || tag
  Object.assign(state.pageMeta, drawn, { metaTags: drawn.metaTags?.map(withValue) ?? first, metaLinks })
}
