import { onBeforeUnmount, onMounted } from 'vue'
import { useWsObj, type SocketMessage } from '@/core/messageSocket'

/**
 * Receives messages from the socket while the component is mounted. The socket can't remove a receiver, only replace
 * the one with the same `key`, so `isGone` makes an old one ignore messages.
 */
export function useSocketReceiver(key: string, receive: (message: SocketMessage) => void): void {
  const wsObj = useWsObj()
  let isGone = false
  onMounted(() => wsObj.addCallBack(key, (message) => isGone || receive(message)))
  onBeforeUnmount(() => (isGone = true))
}
