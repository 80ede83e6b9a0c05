import { reactive, ref, watch } from 'vue'
import { onBeforeRouteLeave, useRoute, useRouter } from 'vue-router'
import { keepFocus } from '@/design-system/controls/keepFocus'
import { noFilters, readFilters, searchedFor, toQuery, type BlogFilters } from './blogFilters'

export type BlogFiltering = ReturnType<typeof useBlogFilters>

/** The filters of the blog. They stand in the address, so that they can be linked to and gone back through. */
export function useBlogFilters() {
  const route = useRoute()
  const router = useRouter()

  const filters = reactive(readFilters(route.query))
  /** What stands in the search field; the first letters don't search yet. */
  const typed = ref(filters.searchValue)

  watch(
    () => route.query,
    (query) => {
      if (route.name !== 'blog') return
      const told = readFilters(query)
      // After a step back. Of our own search more may have been typed by now.
      if (told.searchValue !== filters.searchValue) typed.value = told.searchValue
      Object.assign(filters, told)
    },
  )

  const queryWith = (changes: Partial<BlogFilters>) => {
    Object.assign(filters, changes)
    return { query: { ...route.query, ...toQuery(filters) } }
  }

  function change(changes: Partial<BlogFilters>): void {
    void router.push(queryWith(changes))
    void keepFocus()
  }

  let pause: ReturnType<typeof setTimeout> | undefined
  /** Searches once the typing pauses. Each pause would be a step back of its own, so the address is replaced. */
  function search(text: string): void {
    typed.value = text
    clearTimeout(pause)
    pause = setTimeout(() => {
      const searchValue = searchedFor(text)
      if (searchValue !== filters.searchValue) void router.replace(queryWith({ searchValue }))
    }, 300)
  }
  // It would call back whoever has just tapped on an article.
  onBeforeRouteLeave(() => clearTimeout(pause))

  function clear(): void {
    clearTimeout(pause)
    typed.value = ''
    change(noFilters)
  }

  return reactive({ filters, typed, change, search, clear })
}
