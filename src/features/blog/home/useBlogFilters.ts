import { reactive, ref, watch } from 'vue'
import { onBeforeRouteLeave, useRoute, useRouter } from 'vue-router'
import { keepFocus } from '@/design-system/controls/keepFocus'
import { noFilters, readFilters, searchedFor, toQuery, type BlogFilters } from './blogFilters'

export type BlogFiltering = ReturnType<typeof useBlogFilters>

/** The filters of the blog. They are kept in the URL, so that they work with links and the "Back" button. */
export function useBlogFilters() {
  const route = useRoute()
  const router = useRouter()

  const filters = reactive(readFilters(route.query))
  /** The text in the search field. It may still be too short for a search. */
  const typed = ref(filters.searchValue)

  watch(
    () => route.query,
    (query) => {
      if (route.name !== 'blog') return
      const fromUrl = readFilters(query)
      // Updates the search field only after "Back" or a link. After a search by typing, an update could delete letters
      // that the user has typed since.
      if (fromUrl.searchValue !== filters.searchValue) typed.value = fromUrl.searchValue
      Object.assign(filters, fromUrl)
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
  /** Searches when the user stops typing. `replace` keeps the searches out of the browser's history. */
  function search(text: string): void {
    typed.value = text
    clearTimeout(pause)
    pause = setTimeout(() => {
      const searchValue = searchedFor(text)
      if (searchValue !== filters.searchValue) void router.replace(queryWith({ searchValue }))
    }, 300)
  }
  // If the user opens an article, a search that is still waiting is cancelled. It would lead back to the list.
  onBeforeRouteLeave(() => clearTimeout(pause))

  function clear(): void {
    clearTimeout(pause)
    typed.value = ''
    change(noFilters)
  }

  return reactive({ filters, typed, change, search, clear })
}
