import { reactive, ref, shallowRef, watch, type WatchSource } from 'vue'
import { isWebsite } from '@/core/build'
import { savedNotice } from '@/core/notices/savedNotice'
import { tellFailure, useTellLoadFailure } from '@/core/notices/tellFailure'
import { createLatest } from './latestReply'
import { useLoadAhead } from './loadedAhead'
import { dismissRequestFailure } from './requestFailure'

export type LoadFace = 'loading' | 'loaded' | 'failed'

export type Load<Reply = unknown> = ReturnType<typeof useLoad<Reply>>

interface LoadOptions {
  follows?: WatchSource
  /**
   * The website's server asks already, and the browser takes the page with the reply. After a failure the browser asks
   * again; one of a "vital" load has it draw the whole page anew.
   */
  ahead?: boolean | 'vital'
}

/**
 * Asks at once, and holds the three faces of a load: under way, arrived, failed. `retry` asks again, and so does a
 * change of what it `follows`; only the last question's outcome counts.
 */
export function useLoad<Reply>(ask: () => Promise<Reply>, { follows, ahead }: LoadOptions = {}) {
  const latest = createLatest()
  const tellLoadFailure = useTellLoadFailure()
  const reply = shallowRef<Reply>()
  const face = ref<LoadFace>('loading')

  async function retry() {
    if (face.value === 'failed') dismissRequestFailure()
    face.value = 'loading'
    const isWanted = latest.ask()
    try {
      const answer = await ask()
      if (isWanted()) show(answer)
    } catch (error) {
      if (!isWanted()) return
      face.value = 'failed'
      tellLoadFailure(error)
    }
  }

  function show(answer: Reply) {
    reply.value = answer
    face.value = 'loaded'
  }

  const early = isWebsite && ahead ? useLoadAhead<Reply>(ahead === 'vital') : undefined
  const held = early?.take()
  early?.ask(ask, show)
  if (held) show(held.reply)
  else if (!import.meta.env.SSR) void retry()
  if (follows) watch(follows, retry)

  return reactive({ reply, face, retry })
}

/** For what a tap sends: further taps do nothing while it runs, and a failure is told until the next try. */
export function useSending() {
  const isSending = ref(false)

  async function send(request: () => Promise<unknown>): Promise<void> {
    if (isSending.value) return
    isSending.value = true
    savedNotice.clear()
    dismissRequestFailure()
    try {
      await request()
    } catch (error) {
      tellFailure(error)
    } finally {
      isSending.value = false
    }
  }

  return { isSending, send }
}
