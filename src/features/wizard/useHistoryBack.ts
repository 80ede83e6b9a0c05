import { onBeforeUnmount, onMounted, watch } from 'vue'
import { useRouter } from 'vue-router'

/**
 * Lets the browser's back button go back through the pages of a wizard. `pagesBack` returns how many pages come before
 * the current one. From the first page, the button leaves the wizard.
 *
 * Each page gets its own history entry when the user opens it. It would be too late to add the entry when the button is
 * pressed: Chrome's button skips entries that a page has added without a tap.
 *
 * Returns a function that adds missing entries, for a `turnBack` that turns no page.
 */
export function useHistoryBack(pagesBack: () => number, turnBack: () => void): () => void {
  const router = useRouter()
  const { history } = router.options
  const address = () => router.currentRoute.value.fullPath
  /** How many of the wizard's entries lie below the current one. */
  const entriesBelow = () => Number(history.state.turnsPages ?? 0)

  function addEntries(): void {
    for (let below = entriesBelow(); below < pagesBack(); below++)
      history.push(address(), { turnsPages: below + 1 })
  }
  watch(pagesBack, (now, before) => {
    // A page can still open while the user is already leaving the wizard.
    if (now > before && history.location === address()) addEntries()
  })

  const stop = history.listen((to, _, { direction }) => {
    if (direction !== 'back' || to !== address()) return
    // The wizard's own "Back" turns a page, but leaves its entry. So this first goes to the wizard's lowest entry.
    if (!pagesBack()) return router.go(-(entriesBelow() || 1))
    turnBack()
    // Firefox's button skips pages on which the user hasn't tapped, such as those before a resumed page. And `turnBack`
    // may turn no page, or only later. In both cases, this returns to the entry of the page that is shown.
    const missing = pagesBack() - entriesBelow()
    if (missing > 0) history.go(missing, false)
  })
  onBeforeUnmount(stop)

  // In a tab that the browser has closed and restored, Back doesn't call the function above: it loads the wizard again,
  // once for each entry. So the first load goes to the lowest entry. A load by Forward stays where it is.
  onMounted(() => {
    const { activation, currentEntry } = window.navigation ?? {}
    const from = activation?.from
    if (pagesBack() || from?.url !== window.location.href || from.index <= currentEntry!.index) return
    // A restored tab has lost its older entries. The browser ignores a jump to one of these.
    const below = Math.min(entriesBelow(), currentEntry!.index)
    if (below) history.go(-below, false)
  })
  return addEntries
}
