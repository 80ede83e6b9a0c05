import { onBeforeUnmount } from 'vue'
import { useRouter, type Router } from 'vue-router'

/**
 * Makes the back button go back through the pages of this screen. For this, the screen adds a second entry to the
 * browser's history, and adds it again whenever the back button has used it up. `turnBack` returns false when the user
 * should leave the screen.
 */
export function useHistoryBack(turnBack: () => boolean): void {
  const router = useRouter()
  onBeforeUnmount(handleHistoryBack(router, turnBack, () => router.back()))
}

/** Like `useHistoryBack`, but can start at any time, and ends when the returned function is called. */
export function handleHistoryBack(router: Router, turnBack: () => boolean, leave: () => void): () => void {
  const { history } = router.options
  const address = router.currentRoute.value.fullPath
  const addEntry = () => history.push(address, { turnsPages: true })

  if (!history.state.turnsPages) addEntry()
  const stop = history.listen((to, _, { direction }) => {
    if (direction !== 'back' || to !== address) return
    if (turnBack()) return addEntry()
    stop()
    leave()
  })
  return stop
}
