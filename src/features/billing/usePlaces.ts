import { computed } from 'vue'
import { optionsOf } from '@/core/catalogs'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import type { SelectOption } from '@/types/catalogOption'

/** Loads the options for the country, county and city of an address. */
export function usePlaces(country: () => string | undefined, county: () => string | undefined) {
  const { state, dispatch } = useStore()
  const hasCounties = computed(() => country() === 'RO')
  // Only for the county of Bucharest ("B") is there a list of cities. Elsewhere, the user types the name of the city.
  const hasCities = computed(() => hasCounties.value && county() === 'B')

  function partsOf(place: () => string | undefined, action: 'catalogs/getCounties' | 'catalogs/getCities') {
    const load = useLoad(
      async () => {
        const code = place()
        return code ? optionsOf(await dispatch(action, code)) : undefined
      },
      { follows: place },
    )
    // The last options stay while there is nothing to ask for, so that a chosen city keeps its name.
    return computed<SelectOption[]>((last) => load.reply ?? last ?? [])
  }

  return {
    hasCounties,
    hasCities,
    countries: computed(() => optionsOf(state.catalogs.countries)),
    counties: partsOf(country, 'catalogs/getCounties'),
    cities: partsOf(() => (hasCities.value ? county() : undefined), 'catalogs/getCities'),
  }
}
