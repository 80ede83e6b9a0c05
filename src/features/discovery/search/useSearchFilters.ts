import { reactive } from 'vue'
import { onBeforeRouteUpdate, useRoute, useRouter } from 'vue-router'
import { keepFocus } from '@/design-system/controls/keepFocus'
import { readFilters, toQuery, type SearchFilters } from './searchFilters'

export type ChangeFilters = (changes: Partial<SearchFilters>) => void

/** The filters of the search. Each change also updates the URL, without adding an entry to the history. */
export function useSearchFilters() {
  const route = useRoute()
  const router = useRouter()

  const filters = reactive(readFilters(route.query))
  onBeforeRouteUpdate(({ query }) => void Object.assign(filters, readFilters(query)))

  const change: ChangeFilters = (changes) => {
    Object.assign(filters, changes)
    void keepFocus()
    void router.replace({ query: { ...route.query, ...toQuery(filters) } })
  }

  return { filters, change }
}
