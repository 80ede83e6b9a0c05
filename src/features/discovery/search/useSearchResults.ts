import { computed, onUnmounted, reactive, ref, watch } from 'vue'
import { createLatest } from '@/core/requests/latestReply'
import { logFailure } from '@/core/notices/tellFailure'
import { useStore } from '@/store'
import { toParams, type SearchFilters } from './searchFilters'

/** The specialists whom the filters let through, six at a time. Other filters start the list anew. */
export function useSearchResults(filters: SearchFilters) {
  const store = useStore()
  const latest = createLatest()

  const found = computed(() => store.getters['helpStoreSearch/getSpecialistsResponse'])
  const isLoading = ref(false)
  const hasFailed = ref(false)
  /** How many pages of this search have arrived. */
  const pages = ref(0)
  const hasMore = computed(() => pages.value > 0 && pages.value < (found.value?.totalPages ?? 0))

  async function loadPage() {
    const isWanted = latest.ask()
    const page = pages.value
    isLoading.value = true
    hasFailed.value = false
    try {
      const params = { ...toParams(filters), page, size: 6, sort: '' }
      await store.dispatch('helpStoreSearch/getSpecialists', { params, reset: page === 0 })
      if (isWanted()) pages.value = page + 1
    } catch (error) {
      if (isWanted()) hasFailed.value = true
      throw error
    } finally {
      if (isWanted()) isLoading.value = false
    }
  }

  let request = Promise.resolve()
  const load = () => (request = loadPage())
  /** Whoever asks while a page is on its way waits for that one. */
  const loadMore = () => (isLoading.value ? request : load())

  function startAnew() {
    pages.value = 0
    load().catch(logFailure)
  }
  watch(() => JSON.stringify(filters), startAnew, { immediate: true })
  onUnmounted(() => store.commit('helpStoreSearch/updateSpecialists', null))

  return reactive({ found, pages, isLoading, hasFailed, hasMore, loadMore })
}

export type SearchResults = ReturnType<typeof useSearchResults>
