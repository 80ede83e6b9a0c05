import { logFailure } from '@/core/notices/tellFailure'
import { useBusEvent } from '@/core/useBusEvent'
import { useStore } from '.'

/**
 * Keeps the specialist's count of coming appointments true on a screen that shows it. The menus ask for it first;
 * this asks again on the way back to the screen, on live news, and when the screen calls the result.
 */
export function useNextAppointments(): () => void {
  const { state, dispatch } = useStore()
  const count = () => void dispatch('userInfo/getNewApps', 'prov').catch(logFailure)

  if (state.userInfo.newAppsDetails) count()
  useBusEvent('reload', count)
  return count
}
