import { computed, onMounted, ref } from 'vue'

/**
 * For a carousel that advances by itself. It pauses while the user hovers or focuses it, and doesn't start if the user
 * prefers reduced motion.
 */
export function useAutoplay(pause: number) {
  const isRead = ref(false)
  const isStill = ref(true)
  onMounted(() => (isStill.value = matchMedia('(prefers-reduced-motion: reduce)').matches))

  const read = () => (isRead.value = true)
  const leave = () => (isRead.value = false)
  return {
    autoplay: computed(() => (isRead.value || isStill.value ? false : pause)),
    whileRead: { onPointerenter: read, onPointerleave: leave, onFocusin: read, onFocusout: leave },
  }
}
