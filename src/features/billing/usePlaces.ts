import { computed, ref, watch } from 'vue'
import { optionsOf } from '@/core/catalogs'
import { useTellLoadFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { useStore } from '@/store'
import type { SelectOption } from '@/types/catalogOption'

/** The options for an address. Only Romania has a list of counties, and only its capital has a list of cities. */
export function usePlaces(country: () => string | undefined, county: () => string | undefined) {
  const { state, dispatch } = useStore()
  const latest = createLatest()
  const tellLoadFailure = useTellLoadFailure()
  const hasCounties = computed(() => country() === 'RO')
  const hasCities = computed(() => hasCounties.value && county() === 'B')

  function partsOf(place: () => string | undefined, action: 'catalogs/getCounties' | 'catalogs/getCities') {
    const options = ref<SelectOption[]>([])
    async function load(code?: string): Promise<void> {
      const isWanted = latest.ask(action)
      const parts = code && (await dispatch(action, code).catch(tellLoadFailure))
      if (parts && isWanted()) options.value = optionsOf(parts)
    }
    watch(place, load, { immediate: true })
    return options
  }

  return {
    hasCounties,
    hasCities,
    countries: computed(() => optionsOf(state.catalogs.countries)),
    counties: partsOf(country, 'catalogs/getCounties'),
    cities: partsOf(() => (hasCities.value ? county() : undefined), 'catalogs/getCities'),
  }
}
