import { onBeforeUnmount, ref, type Ref } from 'vue'
import { createLatest } from '@/core/requests/latestReply'
import { tellFailure } from '@/core/notices/tellFailure'
import { dismissRequestFailure } from '@/core/requests/requestFailure'

/** How many pages a step turns. */
export type Turn = 2 | 1 | 0 | -1

/** Lets the eye see what was chosen before the page turns. */
export const shortly = () => new Promise((resolve) => setTimeout(resolve, 500))

/** One step at a time: while one is being saved, further taps are ignored. A failure is told until the next try. */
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

  /** Whatever is being saved no longer turns the page. */
  function drop(): void {
    latest.forget()
    isSaving.value = false
  }
  onBeforeUnmount(drop)

  return { isSaving, take, drop }
}
