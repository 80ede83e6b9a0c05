/** Pictures of places, and links that lead there. No script of the maps service is loaded. */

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
