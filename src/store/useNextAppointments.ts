import { logFailure } from '@/core/notices/tellFailure'
import { useBusEvent } from '@/core/useBusEvent'
import { useStore } from '.'

/**
 * Reloads the specialist's number of coming appointments when a screen opens, and on each "reload" event. To reload it
 * at other times, call the returned function.
 */
export function useNextAppointments(): () => void {
  const { state, dispatch } = useStore()
  const count = () => void dispatch('userInfo/getNewApps', 'prov').catch(logFailure)

  // The menus load the number for the first time, so a missing number isn't loaded here.
  if (state.userInfo.newAppsDetails) count()
  useBusEvent('reload', count)
  return count
}
