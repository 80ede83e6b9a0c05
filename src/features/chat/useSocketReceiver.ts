import { onBeforeUnmount, onMounted } from 'vue'
import { useWsObj, type SocketMessage } from '@/core/messageSocket'

/**
 * Receives messages from the socket while the component is mounted. `isGone` is needed because the socket can't remove
 * a receiver, only replace it.
 */
export function useSocketReceiver(key: string, receive: (message: SocketMessage) => void): void {
  const wsObj = useWsObj()
  let isGone = false
  onMounted(() => wsObj.addCallBack(key, (message) => isGone || receive(message)))
  onBeforeUnmount(() => (isGone = true))
}
