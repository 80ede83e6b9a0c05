import { onBeforeUnmount, watch } from 'vue'
import { useRouter } from 'vue-router'

/**
 * Lets the browser's back button go back through the pages of a wizard. `pagesBack` returns how many pages it can go
 * back to. Once there are none, the button leaves the wizard.
 *
 * Each page gets its own history entry when the user opens it. Chrome's button skips entries that were added without a
 * tap, so it is too late to add one after the button was pressed. If `turnBack` has to keep the user on the page, it
 * calls the returned function, which adds the missing entries.
 */
export function useHistoryBack(pagesBack: () => number, turnBack: () => void): () => void {
  const router = useRouter()
  const { history } = router.options
  const entriesBelow = () => Number(history.state.turnsPages ?? 0)

  function addEntries(): void {
    const { fullPath } = router.currentRoute.value
    for (let below = entriesBelow(); below < pagesBack(); below++)
      history.push(fullPath, { turnsPages: below + 1 })
  }
  watch(pagesBack, addEntries)

  const stop = history.listen((to, _, { direction }) => {
    if (direction !== 'back' || to !== router.currentRoute.value.fullPath) return
    if (pagesBack()) turnBack()
    // The wizard's own "Back" turns a page, but leaves its entry. So this first goes to the wizard's lowest entry.
    else router.go(-(entriesBelow() || 1))
  })
  onBeforeUnmount(stop)
  return addEntries
}
