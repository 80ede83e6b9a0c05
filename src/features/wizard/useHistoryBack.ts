import { onBeforeUnmount, watch } from 'vue'
import { useRouter } from 'vue-router'

/**
 * Lets the browser's back button go back through the pages of a wizard. `pagesBack` returns how many pages come before
 * the current one. From the first page, the button leaves the wizard.
 *
 * Each page gets its own history entry when the user opens it. It would be too late to add the entry when the button is
 * pressed: Chrome's button skips entries that a page has added without a tap.
 *
 * Returns a function that adds missing entries. `turnBack` calls it if the user has to stay on the page.
 */
export function useHistoryBack(pagesBack: () => number, turnBack: () => void): () => void {
  const router = useRouter()
  const { history } = router.options
  /** How many of the wizard's entries lie below the current one. */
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
