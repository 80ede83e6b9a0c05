import { onBeforeUnmount, onMounted } from 'vue'
import { eventBus, type AppEvents } from '@/core/eventBus'
import { useWsObj, type SocketMessage } from '@/core/messageSocket'

/** Hears an event for as long as the component lives. */
export function useBusEvent<Name extends keyof AppEvents>(
  name: Name,
  handler: Parameters<typeof eventBus.on<Name>>[1],
): void {
  onMounted(() => eventBus.on(name, handler))
  onBeforeUnmount(() => eventBus.off(name, handler))
}

/** The same for the message socket, which keeps a receiver until another takes its key. */
export function useSocketReceiver(key: string, receive: (message: SocketMessage) => void): void {
  const wsObj = useWsObj()
  let isGone = false
  onMounted(() => wsObj.addCallBack(key, (message) => isGone || receive(message)))
  onBeforeUnmount(() => (isGone = true))
}
