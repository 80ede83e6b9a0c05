import { onMounted, ref, watchEffect, type Ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { useWsObj } from '@/core/messageSocket'
import { notify } from '@/core/notices/notify'
import { useBusEvent } from '@/core/useBusEvent'
import type { Conversation } from '../conversation/useConversation'

/**
 * Tells whether the message socket is disconnected, and checks for new messages that it may have missed. While the chat
 * is visible, notices tell the user when the connection is lost and when it is back.
 */
export function useConnection(
  isInView: Readonly<Ref<boolean>>,
  { history, reload, comeBack }: Pick<Conversation, 'history' | 'reload' | 'comeBack'>,
) {
  const { t } = useI18n()
  const wsObj = useWsObj()
  const isDisconnected = ref(false)

  watchEffect((onEnd) => {
    if (!isDisconnected.value || !isInView.value) return
    const text = t('generic.noInternetReconnecting')
    onEnd(notify.notice({ text, spinner: true, permanent: true, unclosable: true }))
  })

  const look = () => (isDisconnected.value = wsObj.isLost())
  onMounted(look)
  useBusEvent('messageWebsocketClosed', () => {
    // Some networks let no web socket through. There, each failed attempt to open it is used to check for new messages.
    // A visitor has no messages, and the page would reload, because the request needs a login.
    if (!look() && history.messages.length) void comeBack()
  })
  useBusEvent('messageWebsocketReconnected', async () => {
    const wasDisconnected = isDisconnected.value
    isDisconnected.value = false
    // Without a loss, this is the new connection of a page that the Back button has restored.
    await (wasDisconnected ? reload() : comeBack())
    if (!wasDisconnected || !isInView.value) return
    notify.success({ text: t('generic.internetConnectionEstablished'), icon: 'fi-rr-check', hideAfter: 2 })
  })

  return isDisconnected
}
