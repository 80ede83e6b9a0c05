import { onBeforeUnmount, watch } from 'vue'
import { useRouter } from 'vue-router'
import { handleHistoryBack } from '@/features/wizard'
import type { ScaleAddress } from './useScaleLoad'
import type { ScaleRun } from './useScaleRun'

/**
 * Returns a function that takes over the browser's "Back" button: it then leads to the previous question, or from the
 * first question to the list of tests. On the result page, the button does nothing.
 */
export function useBackButton(address: ScaleAddress, { run, hasEnded, turnTo }: ScaleRun): () => void {
  const router = useRouter()

  function turnBack(): boolean {
    if (address.result) return true
    if (run.page > 1 && !hasEnded.value) turnTo(run.page - 1)
    // The list takes the place of the history entry that is added for "Back". If the user chooses to stay in the test,
    // this entry stays, too, and "Back" still leads to the previous question.
    else void router.replace({ name: 'scaleList' })
    return true
  }

  let stop = () => {}
  watch(
    () => address.result,
    () => stop(),
  )
  onBeforeUnmount(() => stop())

  return () => {
    stop()
    stop = handleHistoryBack(router, turnBack)
  }
}
