import { onMounted, reactive, ref } from 'vue'
import { reportMessage } from '@/core/monitoring/errorMonitoring'
import { logFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { loadMaps, type MapMarker, type MapsService } from '@/plugins/maps'
import { useStore } from '@/store'
import type { Office } from './office'

const CENTRE = { lat: 44.428560534102445, lng: 26.147002279758453 }
const STREET_ZOOM = 15

interface Elements {
  canvas?: HTMLElement | null
  input?: HTMLInputElement
}

/** Shows the office as a marker on a map. If the map can't load, the stored position is kept. */
export function useOfficeMap(stored: Office, elements: () => Elements) {
  const { state, dispatch } = useStore()
  const office = reactive({ ...stored })
  const hasFailed = ref(false)
  const latest = createLatest()
  let service: MapsService
  let map: google.maps.Map | undefined
  let marker: google.maps.Marker | undefined

  async function loadMap() {
    hasFailed.value = false
    try {
      await dispatch('settings/getGoogleMapsAPiKey')
      service = await loadMaps(state.settings.googleMapsApiKey)
      draw(elements())
    } catch (error) {
      hasFailed.value = true
      logFailure(error)
    }
  }
  onMounted(loadMap)

  function draw({ canvas, input }: Elements) {
    // These elements are gone if the user left the page while the map service was loading.
    if (!canvas || !input) return
    map = new service.Map(canvas, { center: stored.position ?? CENTRE, zoom: stored.zoom ?? STREET_ZOOM })
    // The stored address is kept: it may name a floor and a door, which the map doesn't know.
    if (stored.position) mark(stored.position, { keepsAddress: !!office.address })
    map.addListener('click', ({ latLng }: google.maps.MapMouseEvent) => latLng && mark(latLng.toJSON()))

    const search = new service.Autocomplete(input)
    search.bindTo('bounds', map)
    search.addListener('place_changed', () => goTo(search.getPlace()))
  }

  function goTo({ formatted_address: address, geometry }: google.maps.places.PlaceResult) {
    office.address = address ?? office.address
    if (!geometry?.location) return
    map?.panTo(geometry.location)
    map?.setZoom(STREET_ZOOM)
    mark(geometry.location.toJSON())
  }

  function mark(position: MapMarker, { keepsAddress = false } = {}) {
    marker?.setMap(null)
    marker = new service.Marker({ map, position })
    office.position = position
    void resolveAddress(position, keepsAddress)
  }

  async function resolveAddress(location: MapMarker, keepsAddress: boolean) {
    const isWanted = latest.ask()
    const textBefore = office.address
    const found = await addressAt(service, location)
    if (!found || !isWanted()) return
    if (!keepsAddress && office.address === textBefore) office.address = found.formatted_address
    office.city = partOf(found, 'locality')?.long_name ?? ''
    office.countryCode = partOf(found, 'country')?.short_name ?? ''
  }

  const getMapData = (): Office => ({ ...office, zoom: map?.getZoom() ?? stored.zoom })

  return { office, hasFailed, loadMap, getMapData }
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
