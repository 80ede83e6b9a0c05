import { afterFirstPaint } from '@/core/afterFirstPaint'
import { eventBus } from '@/core/eventBus'
import { useWsObj } from '@/core/messageSocket'
import { isCardPage } from '@/core/navigation/page'
import { roleOfArea } from '@/core/navigation/roleOfArea'
import { notificationsHelper } from '@/core/notices/helpRequestNotices'
import { logFailure } from '@/core/notices/tellFailure'
import { useBusEvent } from '@/core/useBusEvent'
import { resumeMessageDelivery } from '@/features/chat'
import { useStore } from '@/store'

/**
 * Returns the function that connects a signed-in user to the socket, which brings new messages, appointments and help
 * requests.
 */
export function useLiveNews(): () => void {
  const wsObj = useWsObj()
  const { dispatch } = useStore()

  const countMessages = () => dispatch('userInfo/recountNewMessages', roleOfArea()).catch(logFailure)

  // A locked phone loses the connection, so the app may have missed news meanwhile.
  useBusEvent('messageWebsocketReconnected', () => {
    void countMessages()
    void notificationsHelper.init(wsObj.addProactiveSearchNotification, true)
    eventBus.emit('reload')
  })

  return () =>
    afterFirstPaint(() => {
      wsObj.init()
      void notificationsHelper.init(wsObj.addProactiveSearchNotification)
      if (isCardPage()) return
      resumeMessageDelivery().catch(logFailure)
      // The user may have read messages on another device, so the unread messages are counted again when the app
      // becomes visible.
      document.addEventListener('visibilitychange', () => document.hidden || countMessages())
    })
}
