import { computed, onMounted, reactive, ref, shallowRef, watch } from 'vue'
import { reportMessage } from '@/core/monitoring/errorMonitoring'
import { logFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { loadMaps, type AddressSuggestion, type MapMarker, type MapsService } from '@/plugins/maps'
import { useStore } from '@/store'
import type { Office } from './office'

const CENTRE = { lat: 44.428560534102445, lng: 26.147002279758453 }
const STREET_ZOOM = 15

/** Shows the office as a marker on a map. If the map can't load, the stored position is kept. */
export function useOfficeMap(stored: Office, canvas: () => HTMLElement | null) {
  const { state, dispatch } = useStore()
  const office = reactive({ ...stored })
  /** Whether the user has typed in the address field since the last tap on the map. */
  const hasTyped = ref(false)
  /** The office as it's shown and saved. After its address was deleted, clients mustn't be led to its position. */
  const shown = computed((): Office => {
    const { address } = office
    const isDeleted = hasTyped.value && !address.trim()
    return isDeleted ? { address, position: undefined, city: '', countryCode: '' } : office
  })
  const hasFailed = ref(false)
  const suggestions = shallowRef<AddressSuggestion[]>([])
  const latest = createLatest()
  /** The search for the position and address of the office that the user has chosen last. */
  let lookUp: Promise<void> | undefined
  let service: MapsService
  let map: google.maps.Map | undefined
  let marker: google.maps.Marker | undefined
  /** The service charges for all requests between the first letter and the choice of an address as one. */
  let session: google.maps.places.AutocompleteSessionToken | undefined

  async function loadMap() {
    hasFailed.value = false
    try {
      await dispatch('settings/getGoogleMapsAPiKey')
      service = await loadMaps(state.settings.googleMapsApiKey)
      draw(canvas())
    } catch (error) {
      hasFailed.value = true
      logFailure(error)
    }
  }
  onMounted(loadMap)

  function draw(element: HTMLElement | null) {
    // The element is gone if the user left the page while the map service was loading.
    if (!element) return
    map = new service.Map(element, { center: office.position ?? CENTRE, zoom: stored.zoom ?? STREET_ZOOM })
    placeMarker()
    // The stored address is kept: it may name a floor and a door, which the map doesn't know, or may have been deleted.
    if (office.position) void mark(office.position, { keepsAddress: true })
    map.addListener('click', ({ latLng }: google.maps.MapMouseEvent) => {
      if (!latLng) return
      hasTyped.value = false
      lookUp = mark(latLng.toJSON())
      // Like typing in a field, this counts as an unsaved change.
      element.dispatchEvent(new Event('input', { bubbles: true }))
    })
  }

  async function enter(text: string) {
    office.address = text
    hasTyped.value = true
    if (!map || !text.trim()) return endSearch()
    const isWanted = latest.ask('suggestions')
    session ??= new service.AutocompleteSessionToken()
    const request = { input: text, sessionToken: session, locationBias: map.getBounds() }
    try {
      const reply = await service.AutocompleteSuggestion.fetchAutocompleteSuggestions(request)
      if (isWanted()) suggestions.value = reply.suggestions.flatMap((one) => one.placePrediction ?? [])
    } catch (error) {
      logFailure(error)
      if (isWanted()) endSearch()
    }
  }

  function endSearch() {
    latest.forget('suggestions')
    suggestions.value = []
  }

  const choose = (suggestion: AddressSuggestion) => (lookUp = follow(suggestion))

  async function follow(suggestion: AddressSuggestion) {
    endSearch()
    session = undefined
    const chosen = suggestion.text.text
    office.address = chosen
    const isWanted = latest.ask()
    try {
      const { place } = await suggestion.toPlace().fetchFields({ fields: ['formattedAddress', 'location'] })
      if (isWanted()) await goTo(place, office.address !== chosen)
    } catch (error) {
      logFailure(error)
    }
  }

  /** The address is kept if the user has already added a floor or a door to it. */
  async function goTo({ formattedAddress, location }: google.maps.places.Place, keepsAddress: boolean) {
    if (!keepsAddress) office.address = formattedAddress ?? office.address
    if (!location) return
    map?.panTo(location)
    map?.setZoom(STREET_ZOOM)
    await mark(location.toJSON(), { keepsAddress })
  }

  function mark(position: MapMarker, { keepsAddress = false } = {}) {
    office.position = position
    return resolveAddress(position, keepsAddress)
  }

  function placeMarker() {
    const { position } = shown.value
    marker?.setMap(null)
    marker = map && position && new service.Marker({ map, position })
  }
  watch(() => shown.value.position, placeMarker)

  async function resolveAddress(location: MapMarker, keepsAddress: boolean) {
    const isWanted = latest.ask()
    const textBefore = office.address
    const found = await addressAt(service, location)
    if (!found || !isWanted()) return
    if (!keepsAddress && office.address === textBefore) office.address = found.formatted_address
    office.city = partOf(found, 'locality')?.long_name ?? ''
    office.countryCode = partOf(found, 'country')?.short_name ?? ''
  }

  /** Waits until the chosen office is found, but not longer than five seconds. */
  async function getMapData(): Promise<Office> {
    await Promise.race([lookUp, new Promise((resolve) => setTimeout(resolve, 5000))])
    lookUp = undefined
    // After a deletion is saved, the next address mustn't bring back the old position.
    Object.assign(office, shown.value)
    return { ...office, zoom: map?.getZoom() ?? stored.zoom }
  }

  return { office: shown, suggestions, enter, endSearch, choose, hasFailed, loadMap, getMapData }
}

async function addressAt({ Geocoder }: MapsService, location: MapMarker) {
  try {
    const { results } = await new Geocoder().geocode({ location })
    if (!results.length) console.warn('Location getAddress error: No results found')
    return results[0]
  } catch (error) {
    console.error(`Location getAddress error: Geocoder failed due to: ${(error as { code?: string }).code}`)
  }
}

function partOf({ address_components: parts }: google.maps.GeocoderResult, type: 'locality' | 'country') {
  const part = parts.find(({ types }) => types.includes(type))
  if (!part) reportMessage(`The address of an office has no ${type}`, 'warning')
  return part
}
