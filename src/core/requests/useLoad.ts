import { reactive, ref, shallowRef, watch, type WatchSource } from 'vue'
import { isWebsite } from '@/core/build'
import { tellFailure } from '@/core/notices/tellFailure'
import { createLatest } from './latestReply'
import { usePrefetch } from './prefetchedReplies'
import { dismissRequestFailure } from './requestFailure'

export type LoadStatus = 'loading' | 'loaded' | 'failed'

export type Load<Reply = unknown> = ReturnType<typeof useLoad<Reply>>

interface LoadOptions {
  follows?: WatchSource
  /**
   * Lets the website's server load the data and send it with the page. Use "vital" for the page's main data, such as an
   * article: the server doesn't render the page without this data.
   */
  prefetch?: boolean | 'vital'
}

/**
 * Loads data for a component and holds its status: loading, loaded or failed. The data is loaded again when you call
 * `retry`, or when the value of `follows` changes. Only the latest request counts.
 *
 * `ask` gets a function `isWanted`, which returns false once there is a newer request or the component is unmounted.
 * Check it before you do anything else with the reply, such as setting the page's title.
 */
export function useLoad<Reply>(
  ask: (isWanted: () => boolean) => Promise<Reply>,
  { follows, prefetch }: LoadOptions = {},
) {
  const latest = createLatest()
  const reply = shallowRef<Reply>()
  const status = ref<LoadStatus>('loading')

  async function retry() {
    if (status.value === 'failed') dismissRequestFailure()
    status.value = 'loading'
    const isWanted = latest.ask()
    try {
      const answer = await ask(isWanted)
      if (isWanted()) show(answer)
    } catch (error) {
      if (!isWanted()) return
      status.value = 'failed'
      tellFailure(error)
    }
  }

  function show(answer: Reply) {
    reply.value = answer
    status.value = 'loaded'
  }

  const early = isWebsite && prefetch ? usePrefetch<Reply>(prefetch === 'vital') : undefined
  const held = early?.take()
  // The server renders the page only once, so its request is never replaced by a newer one.
  early?.ask(() => ask(() => true), show)
  if (held) show(held.reply)
  else if (!import.meta.env.SSR) void retry()
  if (follows) watch(follows, retry)

  return reactive({ reply, status, retry })
}
