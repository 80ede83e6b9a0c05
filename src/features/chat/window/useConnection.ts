import { onMounted, ref, watchEffect, type Ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { useWsObj } from '@/core/messageSocket'
import { notify } from '@/core/notices/notify'
import { useBusEvent } from '@/core/useBusEvent'
import type { Conversation } from '../conversation/useConversation'

/**
 * Tells whether the message socket is disconnected. While the chat is visible, notices tell the user when the
 * connection is lost and when it is back.
 */
export function useConnection(
  isInView: Readonly<Ref<boolean>>,
  { reload, comeBack }: Pick<Conversation, 'reload' | 'comeBack'>,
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
  useBusEvent('messageWebsocketClosed', look)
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
