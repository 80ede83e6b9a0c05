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

  // At the app's start, `refreshUser` already loads the number of appointments, so it isn't reloaded here.
  if (state.userInfo.newAppsDetails) reload()
  useBusEvent('reload', reload)
  return reload
}
