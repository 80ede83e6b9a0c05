import { computed, reactive } from 'vue'
import { useI18n } from 'vue-i18n'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import type { SearchFilterOption } from '@/types/searchFilterOption'
import { getFilterOptions, type FilterName } from './searchRequests'

export type FilterOptions = Record<FilterName, SearchFilterOption[]>

/** The options of each filter. A list is empty until it has loaded, or if that fails. */
export function useFilterOptions(): FilterOptions {
  const { locale } = useI18n()
  const { userInfo } = useStore().state
  // The options are loaded again when the user changes the language or logs in.
  const follows = () => `${locale.value} ${!!userInfo.isLoggedIn}`

  function useOptions(filter: FilterName) {
    const load = useLoad(() => getFilterOptions(filter), { follows, prefetch: true })
    return computed(() => load.reply ?? [])
  }
  return reactive({
    specialities: useOptions('specialities'),
    proficiencies: useOptions('proficiencies'),
    domains: useOptions('domains'),
    benefits: useOptions('benefits'),
  })
}
