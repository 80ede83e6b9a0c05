import { logFailure } from '@/core/notices/tellFailure'
import { useBusEvent } from '@/core/useBusEvent'
import { useStore } from '.'

/**
 * Reloads the specialist's number of coming appointments when a screen opens, and on each "reload" event. To reload it
 * at other times, call the returned function.
 */
export function useNextAppointments(): () => void {
  const { state, dispatch } = useStore()
  const reload = () => void dispatch('userInfo/getNewApps', 'prov').catch(logFailure)

  // When the app starts, the menus load the number of appointments, so only later screens reload it.
  if (state.userInfo.newAppsDetails) reload()
  useBusEvent('reload', reload)
  return reload
}
