import { onBeforeUnmount, reactive, ref, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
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
      Object.assign(filters, readFilters(query))
      if (searchedFor(typed.value) !== filters.searchValue) typed.value = filters.searchValue
    },
  )

  /** The search field tells its last letters only as it goes, and the address is then another page's. */
  let isHere = true
  onBeforeUnmount(() => (isHere = false))

  const queryWith = (changes: Partial<BlogFilters>) => {
    Object.assign(filters, changes)
    return { query: { ...route.query, ...toQuery(filters) } }
  }

  function change(changes: Partial<BlogFilters>): void {
    void router.push(queryWith(changes))
  }

  /** Each pause in typing would be a step back of its own. */
  function search(text: string): void {
    if (!isHere) return
    typed.value = text
    const searchValue = searchedFor(text)
    if (searchValue !== filters.searchValue) void router.replace(queryWith({ searchValue }))
  }

  function clear(): void {
    typed.value = ''
    change(noFilters)
  }

  return reactive({ filters, typed, change, search, clear })
}
