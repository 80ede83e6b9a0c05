import { logFailure } from '@/core/notices/tellFailure'
import { useBusEvent } from '@/core/useBusEvent'
import { useStore } from '.'

/**
 * Keeps the specialist's number of coming appointments up to date on a screen that shows it. The menus load the number
 * first. This reloads it when the screen opens again, on live news, and when the screen calls the returned function.
 */
export function useNextAppointments(): () => void {
  const { state, dispatch } = useStore()
  const count = () => void dispatch('userInfo/getNewApps', 'prov').catch(logFailure)

  if (state.userInfo.newAppsDetails) count()
  useBusEvent('reload', count)
  return count
}
