import { onBeforeUnmount } from 'vue'
import { useRoute, useRouter } from 'vue-router'

/**
 * Back turns the screen's own pages back. For that the screen has a second entry in the history, which is set again
 * each time. `turnBack` says false when the screen itself is to be left.
 */
export function useHistoryBack(turnBack: () => boolean): void {
  const router = useRouter()
  const { history } = router.options
  const address = useRoute().fullPath
  const addEntry = () => history.push(address, { turnsPages: true })

  if (!history.state.turnsPages) addEntry()
  const stop = history.listen((to, _, { direction }) => {
    if (direction !== 'back' || to !== address) return
    if (turnBack()) return addEntry()
    stop()
    router.back()
  })
  onBeforeUnmount(stop)
}
