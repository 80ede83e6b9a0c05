import { onBeforeUnmount } from 'vue'
import { useRouter, type Router } from 'vue-router'

/**
 * Back turns the screen's own pages back. For that the screen has a second entry in the history, which is set again
 * each time. `turnBack` says false when the screen itself is to be left.
 */
export function useHistoryBack(turnBack: () => boolean): void {
  const router = useRouter()
  onBeforeUnmount(turnPagesBack(router, turnBack, () => router.back()))
}

/** The same from any moment on, until the returned function is called. */
export function turnPagesBack(router: Router, turnBack: () => boolean, leave: () => void): () => void {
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
