import { onBeforeUnmount } from 'vue'
import { useRouter, type Router } from 'vue-router'

/**
 * Lets the browser's back button go back through the steps of a wizard. `turnBack` shows the previous step, or returns
 * false if the user should leave the wizard.
 */
export function useHistoryBack(turnBack: () => boolean): void {
  onBeforeUnmount(handleHistoryBack(useRouter(), turnBack))
}

/**
 * Calls `turnBack` each time the user presses the browser's back button. Once `turnBack` returns false, the user leaves
 * the page. The returned function stops this earlier.
 */
export function handleHistoryBack(router: Router, turnBack: () => boolean): () => void {
  const { history } = router.options
  const address = router.currentRoute.value.fullPath
  /** Adds a second history entry for the same page, so that the back button doesn't leave the page. */
  const addEntry = () => history.push(address, { turnsPages: true })

  if (!history.state.turnsPages) addEntry()
  const stop = history.listen((to, _, { direction }) => {
    if (direction !== 'back' || to !== address) return
    if (turnBack()) return addEntry()
    stop()
    router.back()
  })
  return stop
}
