import { onBeforeUnmount, onMounted } from 'vue'

/**
 * Calls `save` when the user turns to another app or tab, or locks the phone. The browser may then close the page
 * without a further event.
 */
export function useWhenHidden(save: () => void): void {
  const onChange = () => document.hidden && save()
  onMounted(() => document.addEventListener('visibilitychange', onChange))
  onBeforeUnmount(() => document.removeEventListener('visibilitychange', onChange))
}
