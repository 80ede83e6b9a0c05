import { computed, ref, watch } from 'vue'
import { tellFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { useStore } from '@/store'
import type { CatalogEntry, SelectOption } from '@/types/catalogOption'

const asOptions = (places: CatalogEntry[]) => places.map(({ name, code }) => ({ label: name, value: code }))

/** What an address chooses from. Only Romania has a list of counties, and only its capital one of cities. */
export function usePlaces(country: () => string | undefined, county: () => string | undefined) {
  const { state, dispatch } = useStore()
  const latest = createLatest()
  const hasCounties = computed(() => country() === 'RO')
  const hasCities = computed(() => hasCounties.value && county() === 'B')

  function partsOf(place: () => string | undefined, action: 'catalogs/getCounties' | 'catalogs/getCities') {
    const options = ref<SelectOption[]>([])
    async function load(code?: string): Promise<void> {
      const isWanted = latest.ask(action)
      const parts = code && (await dispatch(action, code).catch(tellFailure))
      if (parts && isWanted()) options.value = asOptions(parts)
    }
    watch(place, load, { immediate: true })
    return options
  }

  return {
    hasCounties,
    hasCities,
    countries: computed(() => asOptions(state.catalogs.countries)),
    counties: partsOf(country, 'catalogs/getCounties'),
    cities: partsOf(() => (hasCities.value ? county() : undefined), 'catalogs/getCities'),
  }
}
