import { useTimeout } from 'quasar'
import { computed, ref, watch } from 'vue'

/**
 * Returns the items of a growing list, and adds new ones one at a time. Rendering a whole page of them at once would
 * interrupt scrolling.
 */
export function useOneByOne<Item>(items: () => Item[]) {
  const count = ref(items().length)
  const { registerTimeout } = useTimeout()

  function showNext() {
    if (count.value >= items().length) return
    count.value++
    registerTimeout(showNext, 16)
  }

  watch(items, (list, old) => {
    if (list[0] !== old[0]) count.value = 0
    showNext()
  })

  return computed(() => items().slice(0, count.value))
}
