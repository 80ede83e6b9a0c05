import { onMounted, ref, watchEffect, type Ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { useWsObj } from '@/core/messageSocket'
import { notify } from '@/core/notices/notify'
import { useBusEvent } from '@/core/useBusEvent'

/**
 * Tells whether the message socket is disconnected. While the chat is visible, notices tell the user when the
 * connection is lost and when it is back.
 */
export function useConnection(isInView: Readonly<Ref<boolean>>, catchUp: () => unknown) {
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
    await catchUp()
    if (!wasDisconnected || !isInView.value) return
    notify.success({ text: t('generic.internetConnectionEstablished'), icon: 'fi-rr-check', hideAfter: 2 })
  })

  return isDisconnected
}
