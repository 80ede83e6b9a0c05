import { afterFirstPaint } from '@/core/afterFirstPaint'
import { useWsObj } from '@/core/messageSocket'
import { notificationsHelper } from '@/core/notices/notificationsHelper'

/** Gives the function with which a signed-in user begins to hear of messages, appointments and requests for help. */
export function useLiveNews(): () => void {
  const wsObj = useWsObj()
  return () =>
    afterFirstPaint(() => {
      wsObj.init()
      void notificationsHelper.init(wsObj.addProactiveSearchNotification)
    })
}
