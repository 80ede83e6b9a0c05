import { getCurrentScope, onMounted } from 'vue'
import { useWsObj, type SocketMessage } from '@/core/messageSocket'

/**
 * Receives messages from the socket while the component is mounted. After that, the receiver ignores them, because the
 * socket can replace a receiver, but not remove it.
 */
export function useSocketReceiver(key: string, receive: (message: SocketMessage) => void): void {
  const wsObj = useWsObj()
  const scope = getCurrentScope()!
  onMounted(() => wsObj.addCallBack(key, (message) => scope.active && receive(message)))
}
