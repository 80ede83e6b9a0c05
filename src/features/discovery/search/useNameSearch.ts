/*
 * Watches the typed name and, from three letters on, loads matching specialists in pages of six.
 * Both the watcher and the caller load through `loadMore`, which asks for the page numbered
 * `pages` and then advances it. `latest` marks replies that a newer request or `close` has
 * overtaken.
 */
import { computed, ref, watch } from 'vue'
import { createLatest } from '@/core/requests/latestReply'
import { tellFailure } from '@/core/notices/tellFailure'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import type { SpecialistCard } from '@/types/specialistCard'
import type { SearchFilters } from './searchFilters'
import { findByName } from './searchRequests'

/** Finds specialists by a part of their name. */
export function useNameSearch(filters: SearchFilters) {
  const latest = createLatest()
  const name = ref('')
  /** Undefined while the first results are loading. */
  const rows = ref<SpecialistCard[]>()
  const pages = ref(0)
  const totalPages = ref(0)
  const isOpen = ref(false)
  const hasMore = computed(() => pages.value < totalPages.value)

  async function loadMore() {
    const isWanted = latest.ask()
    const { domain, benefit } = filters
    const found = await findByName({
      page: pages.value,
      size: 6,
      sort: '',
      domain,
      name: name.value,
      benefit,
    })
    if (!isWanted()) return
    // For page 0 the rows are replaced, so those of the previous name stay visible until the reply
    // arrives.
    rows.value = [...(pages.value ? (rows.value ?? []) : []), ...found.content]
    totalPages.value = found.totalPages
    // Counted after success, so a failed page is requested again.
    pages.value++
  }

  function close() {
    latest.forget()
    isOpen.value = false
    rows.value = undefined
  }

  watch(name, async (text) => {
    dismissRequestFailure()
    pages.value = 0
    totalPages.value = 0
    if (text.length < 3) return close()
    isOpen.value = true
    try {
      await loadMore()
    } catch (error) {
      tellFailure(error)
      // If the user has typed on meanwhile, the list belongs to the newer text and stays open.
      if (name.value === text) close()
    }
  })

  return { name, rows, isOpen, hasMore, loadMore }
}
