import { reactive, ref, shallowRef, watch, type WatchSource } from 'vue'
import { isWebsite } from '@/core/build'
import { useTellLoadFailure } from '@/core/notices/tellFailure'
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
 */
export function useLoad<Reply>(ask: () => Promise<Reply>, { follows, prefetch }: LoadOptions = {}) {
  const latest = createLatest()
  const tellLoadFailure = useTellLoadFailure()
  const reply = shallowRef<Reply>()
  const status = ref<LoadStatus>('loading')

  async function retry() {
    if (status.value === 'failed') dismissRequestFailure()
    status.value = 'loading'
    const isWanted = latest.ask()
    try {
      const answer = await ask()
      if (isWanted()) show(answer)
    } catch (error) {
      if (!isWanted()) return
      status.value = 'failed'
      tellLoadFailure(error)
    }
  }

  function show(answer: Reply) {
    reply.value = answer
    status.value = 'loaded'
  }

  const early = isWebsite && prefetch ? usePrefetch<Reply>(prefetch === 'vital') : undefined
  const held = early?.take()
  early?.ask(ask, show)
  if (held) show(held.reply)
  else if (!import.meta.env.SSR) void retry()
  if (follows) watch(follows, retry)

  return reactive({ reply, status, retry })
}
