import { computed, reactive } from 'vue'
import { useI18n } from 'vue-i18n'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import type { SearchFilterOption } from '@/types/searchFilterOption'
import { getFilterOptions, type FilterName } from './searchRequests'

export type FilterOptions = Record<FilterName, SearchFilterOption[]>

/** What the filters offer. Each list is empty until it arrives, and stays so when it can't be loaded. */
export function useFilterOptions(): FilterOptions {
  const { locale } = useI18n()
  const { userInfo } = useStore().state
  // Their names come in the user's language, and the benefits are the user's own.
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
