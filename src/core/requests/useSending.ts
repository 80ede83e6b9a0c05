import { ref } from 'vue'
import { savedNotice } from '@/core/notices/savedNotice'
import { tellFailure } from '@/core/notices/tellFailure'
import { dismissRequestFailure } from './requestFailure'

/**
 * Sends a request when the user taps a button. Further taps are ignored while it runs. If it fails, a notice is shown,
 * which the next attempt removes.
 */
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
