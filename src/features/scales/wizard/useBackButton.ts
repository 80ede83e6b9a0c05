import { useRouter } from 'vue-router'
import { useHistoryBack } from '@/features/wizard'
import type { ScaleAddress } from './useScaleLoad'
import type { ScaleRun } from './useScaleRun'

/**
 * Lets the browser's "Back" button lead to the previous question, or from the first question to the list of tests. On
 * the result page, the button does nothing while `staysOnResult` returns true.
 */
export function useBackButton(
  address: ScaleAddress,
  { run, hasEnded, turnTo }: ScaleRun,
  staysOnResult: () => boolean,
): void {
  const router = useRouter()

  function turnBack(): void {
    if (!address.result && run.page > 1 && !hasEnded.value) return turnTo(run.page - 1)
    // Chrome skips this entry at the next press, so at least its users aren't trapped on a result.
    addEntries()
    // The list takes the place of the current history entry. If the user chooses to stay in the test, this entry stays,
    // too, and "Back" still leads to the list.
    if (!address.result) void router.replace({ name: 'scaleList' })
  }
  const addEntries = useHistoryBack(() => (address.result ? Number(staysOnResult()) : run.page), turnBack)
}
