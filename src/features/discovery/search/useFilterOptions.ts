import { reactive, watch } from 'vue'
import { useI18n } from 'vue-i18n'
import { createLatest } from '@/core/requests/latestReply'
import { logFailure } from '@/core/notices/tellFailure'
import { useStore } from '@/store'
import type { SearchFilterOption } from '@/types/searchFilterOption'
import { getFilterOptions, type FilterName } from './searchRequests'

export type FilterOptions = Record<FilterName, SearchFilterOption[]>

/** What the filters offer. Each list is empty until it arrives, and stays so when it can't be loaded. */
export function useFilterOptions(): FilterOptions {
  const options = reactive<FilterOptions>({ specialities: [], proficiencies: [], domains: [], benefits: [] })
  const latest = createLatest()

  async function load(filter: FilterName) {
    const isWanted = latest.ask(filter)
    const list = await getFilterOptions(filter)
    if (isWanted()) options[filter] = list
  }

  // Their names come in the user's language, and the benefits are the user's own.
  const { userInfo } = useStore().state
  watch(
    [useI18n().locale, () => userInfo.isLoggedIn],
    () => (Object.keys(options) as FilterName[]).forEach((filter) => load(filter).catch(logFailure)),
    { immediate: true },
  )
  return options
}
