import { onBeforeUnmount, onMounted } from 'vue'
import { useWsObj, type SocketMessage } from '@/core/messageSocket'

/**
 * Receives messages from the socket while the component is mounted. The socket can replace a receiver, but not remove
 * it. So after unmounting, `isGone` makes this receiver ignore messages.
 */
export function useSocketReceiver(key: string, receive: (message: SocketMessage) => void): void {
  const wsObj = useWsObj()
  let isGone = false
  onMounted(() => wsObj.addCallBack(key, (message) => isGone || receive(message)))
  onBeforeUnmount(() => (isGone = true))
}
