import { computed, onUnmounted, reactive, ref, watch } from 'vue'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import { toParams, type SearchFilters } from './searchFilters'

/** The specialists who match the filters, loaded in pages of six. When a filter changes, the list starts again. */
export function useSearchResults(filters: SearchFilters) {
  const store = useStore()

  const found = computed(() => store.getters['helpStoreSearch/getSpecialistsResponse'])
  /** The number of pages loaded so far. The website's server may already have loaded the first one. */
  const pages = ref(found.value ? 1 : 0)
  const hasMore = computed(() => pages.value > 0 && pages.value < (found.value?.totalPages ?? 0))

  async function loadPage(isWanted: () => boolean) {
    const page = pages.value
    const params = { ...toParams(filters), page, size: 6, sort: '' }
    await store.dispatch('helpStoreSearch/getSpecialists', { params, reset: page === 0 })
    if (isWanted()) pages.value = page + 1
  }
  const load = useLoad(loadPage, { prefetch: true })

  async function loadNext() {
    await load.retry()
    if (load.status === 'failed') throw new Error('No further specialists')
  }
  let request = Promise.resolve()
  /** If a page is already being loaded, returns that request instead of starting another. */
  const loadMore = () => (load.status === 'loading' ? request : (request = loadNext()))

  function startAnew() {
    pages.value = 0
    request = load.retry()
  }
  watch(() => JSON.stringify(filters), startAnew)
  onUnmounted(() => store.commit('helpStoreSearch/updateSpecialists', null))

  return reactive({
    found,
    pages,
    isLoading: computed(() => load.status === 'loading'),
    hasFailed: computed(() => load.status === 'failed'),
    hasMore,
    loadMore,
  })
}

export type SearchResults = ReturnType<typeof useSearchResults>
