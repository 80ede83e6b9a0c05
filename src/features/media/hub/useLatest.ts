import { computed, ref, watch } from 'vue'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import { newestOfEach } from './newest'

const ROWS = 3

/** Loads the library's newest items. Rendering all rows at once would block slow phones, so they appear one by one. */
export function useLatest() {
  const { getters, dispatch } = useStore()
  const latest = computed(() => getters['educationHub/latest'])
  const heroes = computed(() => newestOfEach(latest.value))
  const isHeld = heroes.value.length > 0

  const filledRows = ref(0)
  const load = useLoad(
    async () => {
      if (!isHeld) await dispatch('educationHub/getLatest', { page: 1, count: 3 })
      if (import.meta.env.SSR) filledRows.value = ROWS
    },
    { prefetch: true },
  )
  // On a server-rendered page, the user already sees all rows. So they aren't filled one by one.
  if (load.status === 'loaded') filledRows.value = ROWS

  function fillNextRow() {
    filledRows.value++
    if (filledRows.value < ROWS) setTimeout(fillNextRow)
  }
  watch(
    () => load.status,
    (status) => status === 'loaded' && setTimeout(fillNextRow),
  )

  return { latest, heroes, load, filledRows }
}
