import { computed, ref, watch } from 'vue'
import { optionsOf } from '@/core/catalogs'
import { useTellLoadFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { useStore } from '@/store'
import type { SelectOption } from '@/types/catalogOption'

/** Loads the options for the country, county and city of an address. */
export function usePlaces(country: () => string | undefined, county: () => string | undefined) {
  const { state, dispatch } = useStore()
  const latest = createLatest()
  const tellLoadFailure = useTellLoadFailure()
  const hasCounties = computed(() => country() === 'RO')
  // Only for the county of Bucharest ("B") is there a list of cities. Elsewhere, the user types the name of the city.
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
