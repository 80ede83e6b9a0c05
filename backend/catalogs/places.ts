import { phoneCountryCodes } from '@/core/formats/phoneCountryCodes'
import type { CatalogEntry } from '@/types/catalogOption'

const countryCodes = [...new Set(phoneCountryCodes.map(({ countryCode }) => countryCode))]

export const countryName = (code: string, locale = 'en') =>
  (/^[A-Z]{2}$/.test(code) && new Intl.DisplayNames(locale, { type: 'region' }).of(code)) || code

export const countries = (locale: string): CatalogEntry[] =>
  countryCodes
    .map((code) => ({ code, name: countryName(code, locale) }))
    .sort((one, other) => one.name.localeCompare(other.name, locale))

// prettier-ignore
const romanianCounties = {
  AB: 'Alba', AR: 'Arad', AG: 'Argeș', BC: 'Bacău', BH: 'Bihor', BN: 'Bistrița-Năsăud', BT: 'Botoșani', BV: 'Brașov',
  BR: 'Brăila', B: 'București', BZ: 'Buzău', CS: 'Caraș-Severin', CL: 'Călărași', CJ: 'Cluj', CT: 'Constanța',
  CV: 'Covasna', DB: 'Dâmbovița', DJ: 'Dolj', GL: 'Galați', GR: 'Giurgiu', GJ: 'Gorj', HR: 'Harghita', HD: 'Hunedoara',
  IL: 'Ialomița', IS: 'Iași', IF: 'Ilfov', MM: 'Maramureș', MH: 'Mehedinți', MS: 'Mureș', NT: 'Neamț', OT: 'Olt',
  PH: 'Prahova', SM: 'Satu Mare', SJ: 'Sălaj', SB: 'Sibiu', SV: 'Suceava', TR: 'Teleorman', TM: 'Timiș', TL: 'Tulcea',
  VS: 'Vaslui', VL: 'Vâlcea', VN: 'Vrancea',
}

const sectors = [1, 2, 3, 4, 5, 6].map((number) => ({ code: `SECTOR${number}`, name: `Sector ${number}` }))

/**
 * The counties of a country and the cities of a county. The key is the name of the list and the code of the country or
 * county.
 */
export const partsOfPlaces: Record<string, CatalogEntry[]> = {
  'County RO': Object.entries(romanianCounties).map(([code, name]) => ({ code, name })),
  'City B': sectors,
}

/** Only the sectors of Bucharest have codes. All other cities are stored by their names. */
export const cityName = (city: string) => sectors.find(({ code }) => code === city)?.name ?? city
