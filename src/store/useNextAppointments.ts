import { logFailure } from '@/core/notices/tellFailure'
import { useBusEvent } from '@/core/useBusEvent'
import { useStore } from '.'

/**
 * Reloads the specialist's number of coming appointments when a screen opens, and on each "reload" event. To reload it
 * at other times, call the returned function.
 */
export function useNextAppointments(): () => void {
  const { dispatch } = useStore()
  const reload = () => void dispatch('userInfo/getNewApps', 'prov').catch(logFailure)

  reload()
  useBusEvent('reload', reload)
  return reload
}
