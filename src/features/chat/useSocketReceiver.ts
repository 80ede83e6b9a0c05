import { onBeforeUnmount, onMounted } from 'vue'
import { useWsObj, type SocketMessage } from '@/core/messageSocket'

/** Hears the message socket while the component lives: the socket keeps a receiver until another takes its key. */
export function useSocketReceiver(key: string, receive: (message: SocketMessage) => void): void {
  const wsObj = useWsObj()
  let isGone = false
  onMounted(() => wsObj.addCallBack(key, (message) => isGone || receive(message)))
  onBeforeUnmount(() => (isGone = true))
}
