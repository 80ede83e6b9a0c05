import { reactive } from 'vue'
import type { SearchFilterOption } from '@/types/searchFilterOption'
import { getFilterOptions, type FilterName } from './searchRequests'

export type FilterOptions = Record<FilterName, SearchFilterOption[]>

/** What the filters offer. Each list is empty until it arrives, and stays so when it can't be loaded. */
export function useFilterOptions(): FilterOptions {
  const options = reactive<FilterOptions>({ specialities: [], proficiencies: [], domains: [], benefits: [] })

  for (const filter of Object.keys(options) as FilterName[]) {
    getFilterOptions(filter)
      .then((list) => (options[filter] = list))
      .catch(console.error)
  }
  return options
}
