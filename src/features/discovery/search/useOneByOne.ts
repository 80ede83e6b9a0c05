import { computed, onUnmounted, ref, watch } from 'vue'

/**
 * Returns the items of a growing list, and adds new ones one at a time. Rendering a whole page of them at once would
 * interrupt scrolling.
 */
export function useOneByOne<Item>(items: () => Item[]) {
  const count = ref(items().length)
  let timer = 0

  function showNext() {
    clearTimeout(timer)
    if (count.value >= items().length) return
    count.value++
    timer = window.setTimeout(showNext, 16)
  }

  watch(items, (list, old) => {
    if (list[0] !== old[0]) count.value = 0
    showNext()
  })
  onUnmounted(() => clearTimeout(timer))

  return computed(() => items().slice(0, count.value))
}
