import { computed, onUnmounted, ref, watch } from 'vue'

/** The items of a growing list, each new one a frame after the other, so that a new page never holds up scrolling. */
export function useOneByOne<Item>(items: () => Item[]) {
  const count = ref(0)
  let frame = 0

  function showNext() {
    cancelAnimationFrame(frame)
    if (count.value >= items().length) return
    count.value++
    frame = requestAnimationFrame(showNext)
  }

  watch(
    items,
    (list, old) => {
      if (list[0] !== old?.[0]) count.value = 0
      showNext()
    },
    { immediate: true },
  )
  onUnmounted(() => cancelAnimationFrame(frame))

  return computed(() => items().slice(0, count.value))
}
