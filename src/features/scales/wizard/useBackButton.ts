import { onBeforeUnmount, watch } from 'vue'
import { useRouter } from 'vue-router'
import { usePemixRoute } from '@/core/navigation/pemixRoute'
import { handleHistoryBack } from '@/features/wizard'
import type { ScaleAddress } from './useScaleLoad'
import type { ScaleRun } from './useScaleRun'

/**
 * Returns a function that takes over the browser's "Back" button: it then leads to the previous question, or from the
 * first question to the list of tests. On the result page, the button does nothing.
 */
export function useBackButton(address: ScaleAddress, { run, hasEnded, turnTo }: ScaleRun): () => void {
  const router = useRouter()
  const goTo = usePemixRoute()

  function turnBack(): boolean {
    if (address.result) return true
    if (run.page < 2 || hasEnded.value) return false
    turnTo(run.page - 1)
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
    stop = handleHistoryBack(router, turnBack, () => goTo({ name: 'scaleList' }))
  }
}
