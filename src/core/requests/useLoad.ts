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
   * The website's server asks already, and the browser takes the page with the reply. After a failure the browser asks
   * again; one of a "vital" load has it draw the whole page anew.
   */
  prefetch?: boolean | 'vital'
}

/**
 * Asks at once, and holds the three faces of a load: under way, arrived, failed. `retry` asks again, and so does a
 * change of what it `follows`; only the last question's outcome counts.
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
