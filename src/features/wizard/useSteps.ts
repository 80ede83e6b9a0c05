import { ref, type Ref } from 'vue'
import { createLatest } from '@/core/requests/latestReply'
import { tellFailure } from '@/core/notices/tellFailure'
import { dismissRequestFailure } from '@/core/requests/requestFailure'

/** The number of pages to go forward after a step, or back if it is negative. */
export type Turn = 2 | 1 | 0 | -1

/** Waits a moment, so that users see what they have chosen before the next page appears. */
export const shortly = () => new Promise((resolve) => setTimeout(resolve, 500))

/**
 * Opens another page of a wizard when a step, such as saving an answer, is finished. Until then, further taps are
 * ignored.
 */
export function useSteps(page: Ref<number>) {
  const latest = createLatest()
  const isSaving = ref(false)

  async function take(step: (isWanted: () => boolean) => Promise<Turn>): Promise<void> {
    if (isSaving.value) return
    isSaving.value = true
    dismissRequestFailure()
    const isWanted = latest.ask()
    let turn: Turn = 0
    try {
      turn = await step(isWanted)
      if (turn > 0) await shortly()
    } catch (error) {
      tellFailure(error)
    }
    if (!isWanted()) return
    page.value += turn
    isSaving.value = false
  }

  /**
   * Call this if the user goes back while an answer is being saved. The wizard then doesn't open the next page after
   * the save.
   */
  function drop(): void {
    latest.forget()
    isSaving.value = false
  }

  return { isSaving, take, drop }
}
