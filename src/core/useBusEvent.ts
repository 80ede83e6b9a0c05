import { onBeforeUnmount, onMounted } from 'vue'
import { eventBus, type AppEvents } from './eventBus'

/** Listens to an event of the `eventBus` while the component is mounted. */
export function useBusEvent<Name extends keyof AppEvents>(
  name: Name,
  handler: Parameters<typeof eventBus.on<Name>>[1],
): void {
  onMounted(() => eventBus.on(name, handler))
  onBeforeUnmount(() => eventBus.off(name, handler))
}
