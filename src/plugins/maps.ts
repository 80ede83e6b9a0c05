/// <reference types="google.maps" />
import { loadScript } from './loadScript'

/* Pictures of places, links that lead there, and the script for a map that can be moved. */

export interface MapMarker {
  lat: number
  lng: number
}

/** They come from outside, and go into addresses. */
const numbers = ({ lat, lng }: MapMarker) => [Number(lat), Number(lng)]

export function mapLink(marker: MapMarker): string {
  const place = numbers(marker).join('+')
  return `https://www.google.com/maps?&z=10&q=${place}&ll=${place}`
}

/** Without a key there is only the map that the local back end draws. */
export function mapPicture(marker: MapMarker, key?: string): string {
  const place = numbers(marker).join()
  const query = `center=${place}&zoom=13&size=374x260&maptype=roadmap&markers=color:red%7C${place}`
  return key
    ? `https://maps.googleapis.com/maps/api/staticmap?${query}&key=${encodeURIComponent(key)}`
    : `/_local/map.svg?${query}`
}

/** Each starts the way there in that service's app. */
export function navigationLinks(marker: MapMarker) {
  const [lat, lng] = numbers(marker)
  return {
    Waze: `https://waze.com/?ll=${lat},${lng}&navigate=yes`,
    'Google Maps': `https://maps.google.com/?daddr=${lat},${lng}`,
    Uber: `https://m.uber.com/ul/?action=setPickup&pickup=my_location&dropoff[latitude]=${lat}&dropoff[longitude]=${lng}`,
  }
}

/** Without a key there is only the stand-in that the local back end offers. */
const scriptAddress = (key?: string) =>
  key
    ? `https://maps.googleapis.com/maps/api/js?key=${encodeURIComponent(key)}&v=weekly&libraries=places`
    : '/_local/maps.js'

let script: Promise<void> | undefined

/** Loads the service once, and again after a failure. */
export async function loadMaps(key?: string) {
  await (script ??= loadScript(scriptAddress(key))).catch(() => {
    script = undefined
    // The first error names the address, and with it the key.
    throw new Error('The maps script can’t be loaded')
  })
  const { Map } = (await google.maps.importLibrary('maps')) as google.maps.MapsLibrary
  const { Marker } = (await google.maps.importLibrary('marker')) as google.maps.MarkerLibrary
  const { Geocoder } = (await google.maps.importLibrary('geocoding')) as google.maps.GeocodingLibrary
  const { Autocomplete } = (await google.maps.importLibrary('places')) as google.maps.PlacesLibrary
  return { Map, Marker, Geocoder, Autocomplete }
}

export type MapsService = Awaited<ReturnType<typeof loadMaps>>
