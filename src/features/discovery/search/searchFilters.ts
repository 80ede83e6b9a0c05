import type { LocationQuery, LocationQueryRaw } from 'vue-router'
import type { QueryRecord } from '@/core/requests/apiPath'

/** The filters of the specialist search. Most values are codes, and `rating` has at most one entry. */
export interface SearchFilters {
  domain: string | null
  benefit: string | null
  specialities: string[]
  rating: number[]
  proficiencies: string[]
  /** Only a link can set the following two filters. The page has no controls for them. */
  productIds: string[]
  clinicCodes: string[]
}

/** The URL contains the filters, so that a link or a reload repeats the same search. */
export function readFilters(query: LocationQuery): SearchFilters {
  const one = (key: string) => (typeof query[key] === 'string' && query[key]) || null
  const all = (key: string) => [query[key]].flat().filter((value): value is string => !!value)
  return {
    domain: one('domain'),
    benefit: one('benefit'),
    specialities: all('specialities'),
    rating: [1, 2, 3, 4, 5].filter((stars) => stars === Number(one('rating'))),
    proficiencies: all('proficiencies'),
    productIds: all('productIds'),
    clinicCodes: all('clinicCodes'),
  }
}

export const toQuery = ({ rating, ...filters }: SearchFilters): LocationQueryRaw => ({
  ...filters,
  domain: filters.domain ?? undefined,
  benefit: filters.benefit ?? undefined,
  rating: rating[0],
})

export const toParams = (filters: SearchFilters): QueryRecord =>
  Object.fromEntries(Object.entries(filters).map(([key, value]) => [key, value?.toString() || null]))

export const isFiltered = (filters: SearchFilters) => Object.values(toParams(filters)).some(Boolean)

/** A total in round numbers: 47 is "40+". */
export function roundTotal(total = 0): string {
  const step = [1000, 100, 10].find((size) => total >= size)
  return step ? `${total - (total % step)}+` : String(total)
}
