/*
 * Converts between the back end's flat office fields and the `Office` that the form uses, and
 * formats a map position as text. The marker field is a JSON text that holds the position, zoom,
 * city and country code together.
 */
import type { MapMarker } from '@/plugins/maps'
import type { ProfessionalTab } from '@/types/practice'

/**
 * The office in which a specialist receives clients. `position` and `zoom` are missing until it is marked on the map.
 */
export interface Office {
  address: string
  city: string
  countryCode: string
  position?: MapMarker
  zoom?: number
}

/**
 * An empty or malformed text makes `JSON.parse` throw and gives an empty object, as does the text
 * "null".
 */
function readMarker(text = ''): Partial<Office & MapMarker> {
  try {
    return JSON.parse(text) ?? {}
  } catch {
    return {}
  }
}

export function officeOf({ officeAddress, officeMapMarker }: ProfessionalTab): Office {
  const { lat, lng, zoom, city, countryCode } = readMarker(officeMapMarker)
  const position = lat && lng ? { lat, lng } : undefined
  return { address: officeAddress ?? '', city: city ?? '', countryCode: countryCode ?? '', position, zoom }
}

/**
 * `officeOf` reads the city and country code from the marker, so they are written there as well as
 * to their own fields. The zoom is stored only together with a position.
 */
export const officeFields = ({ address, city, countryCode, position, zoom }: Office): ProfessionalTab => ({
  officeAddress: address,
  officeMapMarker: JSON.stringify({ ...(position && { zoom, ...position }), city, countryCode }),
  officeCity: city,
  officeCountryCode: countryCode,
})

/** Example: 70.05 becomes 70°03'00.0". */
function degreesText(coordinate: number): string {
  // Whole numbers avoid rounding errors such as 70°02'60.0".
  const millionths = Math.round(Math.abs(coordinate) * 1e6)
  // Tenths of a second, of which a degree has 36,000. For 70.05, 70,050,000 millionths give
  // 2,521,800 tenths, which are 70 degrees, 3 minutes and 0 seconds.
  const tenths = Math.round((millionths * 36) / 1000)
  const minutes = String(Math.floor(tenths / 600) % 60).padStart(2, '0')
  const seconds = ((tenths % 600) / 10).toFixed(1).padStart(4, '0')
  return `${Math.floor(tenths / 36_000)}°${minutes}'${seconds}"`
}

/**
 * `degreesText` drops the sign, so the letter has to carry it. Zero counts as north and east.
 */
export const positionText = ({ lat, lng }: MapMarker) =>
  `${degreesText(lat)}${lat >= 0 ? 'N' : 'S'} ${degreesText(lng)}${lng >= 0 ? 'E' : 'W'}`
