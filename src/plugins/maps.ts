/// <reference types="google.maps" />
import { loadScript } from './loadScript'

/* Functions for maps: pictures of places, links to navigation apps, and the library for interactive maps. */

export interface MapMarker {
  lat: number
  lng: number
}

/** Converts the coordinates to numbers. They are inserted into URLs, so they must not contain any other text. */
const numbers = ({ lat, lng }: MapMarker) => [Number(lat), Number(lng)]

export function mapLink(marker: MapMarker): string {
  const place = numbers(marker).join('+')
  return `https://www.google.com/maps?&z=10&q=${place}&ll=${place}`
}

/** The URL of a picture that shows a place on a map. Without an API key, the local back end provides the picture. */
export function mapPicture(marker: MapMarker, key?: string): string {
  const place = numbers(marker).join()
  const query = `center=${place}&zoom=13&size=374x260&maptype=roadmap&markers=color:red%7C${place}`
  return key
    ? `https://maps.googleapis.com/maps/api/staticmap?${query}&key=${encodeURIComponent(key)}`
    : `/_local/map.svg?${query}`
}

/** Links that show the way to a place, one for each navigation app. */
export function navigationLinks(marker: MapMarker) {
  const [lat, lng] = numbers(marker)
  return {
    Waze: `https://waze.com/?ll=${lat},${lng}&navigate=yes`,
    'Google Maps': `https://maps.google.com/?daddr=${lat},${lng}`,
    Uber: `https://m.uber.com/ul/?action=setPickup&pickup=my_location&dropoff[latitude]=${lat}&dropoff[longitude]=${lng}`,
  }
}

/** The URL of the maps library. Without a key, the local back end provides a mock. */
const scriptAddress = (key?: string) =>
  key
    ? `https://maps.googleapis.com/maps/api/js?key=${encodeURIComponent(key)}&v=weekly&libraries=places`
    : '/_local/maps.js'

let script: Promise<void> | undefined

/** Loads the maps library once. After a failure, the next call tries again. */
export async function loadMaps(key?: string) {
  await (script ??= loadScript(scriptAddress(key))).catch(() => {
    script = undefined
    // The original error contains the script's URL with the API key, so it isn't passed on.
    throw new Error('The maps script can’t be loaded')
  })
  const { Map } = (await google.maps.importLibrary('maps')) as google.maps.MapsLibrary
  const { Marker } = (await google.maps.importLibrary('marker')) as google.maps.MarkerLibrary
  const { Geocoder } = (await google.maps.importLibrary('geocoding')) as google.maps.GeocodingLibrary
  const { AutocompleteSuggestion, AutocompleteSessionToken } = (await google.maps.importLibrary(
    'places',
  )) as google.maps.PlacesLibrary
  return { Map, Marker, Geocoder, AutocompleteSuggestion, AutocompleteSessionToken }
}

export type AddressSuggestion = google.maps.places.PlacePrediction

export type MapsService = Awaited<ReturnType<typeof loadMaps>>
