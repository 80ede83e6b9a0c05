import { onBeforeUnmount, onMounted } from 'vue'
import { eventBus, type AppEvents } from './eventBus'

/** Hears an event for as long as the component lives. */
export function useBusEvent<Name extends keyof AppEvents>(
  name: Name,
  handler: Parameters<typeof eventBus.on<Name>>[1],
): void {
  onMounted(() => eventBus.on(name, handler))
  onBeforeUnmount(() => eventBus.off(name, handler))
}
