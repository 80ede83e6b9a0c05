import { onBeforeUnmount, ref, type Ref } from 'vue'
import { createLatest } from '@/core/requests/latestReply'
import { tellFailure } from '@/core/notices/tellFailure'
import { dismissRequestFailure } from '@/core/requests/requestFailure'

/** The number of pages to go forward after a step, or back if it is negative. */
export type Turn = 2 | 1 | 0 | -1

/** Waits a moment, so that users see what they have chosen before the next page appears. */
export const shortly = () => new Promise((resolve) => setTimeout(resolve, 500))

/**
 * Runs what a tap starts, such as saving an answer, and then turns the page. Other taps are ignored in the meantime. An
 * error notice stays until the next tap.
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

  /** Makes sure that a step that is still being saved no longer changes the page. */
  function drop(): void {
    latest.forget()
    isSaving.value = false
  }
  onBeforeUnmount(drop)

  return { isSaving, take, drop }
}
