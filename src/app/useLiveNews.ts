import { afterFirstPaint } from '@/core/afterFirstPaint'
import { eventBus } from '@/core/eventBus'
import { useWsObj } from '@/core/messageSocket'
import { isCardPage } from '@/core/navigation/page'
import { roleOfArea } from '@/core/navigation/roleOfArea'
import { notificationsHelper } from '@/core/notices/notificationsHelper'
import { logFailure } from '@/core/notices/tellFailure'
import { useBusEvent } from '@/core/useBusEvent'
import { deliverKeptMessages } from '@/features/chat'
import { useStore } from '@/store'

/** Gives the function with which a signed-in user begins to hear of messages, appointments and requests for help. */
export function useLiveNews(): () => void {
  const wsObj = useWsObj()
  const { dispatch } = useStore()

  const countMessages = () => dispatch('userInfo/recountNewMessages', roleOfArea()).catch(logFailure)

  // A phone in a pocket hears nothing: what came meanwhile is asked for.
  useBusEvent('messageWebsocketReconnected', () => {
    void countMessages()
    eventBus.emit('reload')
  })

  return () =>
    afterFirstPaint(() => {
      wsObj.init()
      void notificationsHelper.init(wsObj.addProactiveSearchNotification)
      if (isCardPage()) return
      deliverKeptMessages().catch(logFailure)
      // Some may have been read on another device.
      document.addEventListener('visibilitychange', () => document.hidden || countMessages())
    })
}
