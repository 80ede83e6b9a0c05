import { ref } from 'vue'
import { savedNotice } from '@/core/notices/savedNotice'
import { tellFailure } from '@/core/notices/tellFailure'
import { dismissRequestFailure } from './requestFailure'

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
