import { reactive, ref, shallowRef } from 'vue'
import { tellFailure } from '@/core/notices/tellFailure'
import { dismissRequestFailure } from './requestFailure'

export type LoadFace = 'loading' | 'loaded' | 'failed'

export type Load<Reply = unknown> = ReturnType<typeof useLoad<Reply>>

/** Asks at once, and holds the three faces of a load: under way, arrived, failed. `retry` asks again. */
export function useLoad<Reply>(ask: () => Promise<Reply>) {
  const reply = shallowRef<Reply>()
  const face = ref<LoadFace>('loading')

  async function retry() {
    if (face.value === 'failed') dismissRequestFailure()
    face.value = 'loading'
    try {
      reply.value = await ask()
      face.value = 'loaded'
    } catch (error) {
      face.value = 'failed'
      tellFailure(error)
    }
  }
  void retry()

  return reactive({ reply, face, retry })
}

/** For what a tap sends: further taps do nothing while it runs, and a failure is told until the next try. */
export function useSending() {
  const isSending = ref(false)

  async function send(request: () => Promise<unknown>): Promise<void> {
    if (isSending.value) return
    isSending.value = true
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
