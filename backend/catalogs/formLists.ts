/*
 * Answers the requests of forms for their lists of choices. One route returns several whole lists
 * at once, which it finds by name in `catalogs`; the other returns a single list narrowed by a
 * filter value. The texts are chosen when a request comes in, since the language depends on the
 * caller.
 */
import type { CatalogEntry } from '@/types/catalogOption'
import { languageOf, textFor, translated } from '../server/localeText'
import { routes, type Call } from '../server/routes'
import { domains, specialities } from './fields'
import { drinking, relationships, smoking } from './habits'
import { languages } from './languages'
import { genders, studies } from './personal'
import { countries, partsOfPlaces } from './places'
import { firstMeetingDiscounts, minPrices, paymentIntervals } from './prices'

export const formListRoutes = routes()

const paymentTypes = [
  { code: 'Card', en: 'Card', ro: 'Card' },
  { code: 'DirectTransfer', en: 'Bank transfer', ro: 'Transfer bancar' },
  { code: 'Cash', en: 'Cash', ro: 'Numerar' },
]

/** Lists of choices for forms, by the name that the request gives. The reply has each list under its `key`. */
const catalogs: Record<string, { key: string; list: (c: Call) => CatalogEntry[] }> = {
  Country: { key: 'countryId', list: (c) => countries(languageOf(c)) },
  PaymentType: { key: 'PaymentType', list: translated(paymentTypes) },
  Domain: { key: 'domainCode', list: translated(domains.map(({ code, name }) => ({ code, ...name }))) },
  Gender: { key: 'genderId', list: translated(genders) },
  Studies: { key: 'studiesId', list: translated(studies) },
  Smoker: { key: 'smokerId', list: translated(smoking) },
  Alcohol: { key: 'alcoholId', list: translated(drinking) },
  Relationship: { key: 'relationshipId', list: translated(relationships) },
  PaymentInterval: { key: 'PaymentInterval', list: translated(paymentIntervals) },
  FirstMeetingDiscount: {
    key: 'FirstMeetingDiscount',
    // Turns each number into an entry with text, so 25 becomes the code `25` with the name `25%`.
    list: () => firstMeetingDiscounts.map((percent) => ({ code: String(percent), name: `${percent}%` })),
  },
  Currency: {
    key: 'currency',
    // Takes the currencies from the keys of `minPrices`, so a currency added there appears here
    // too.
    list: () => Object.keys(minPrices).map((code) => ({ code, name: code })),
  },
}

formListRoutes.post('/rest/v2/user/details/getCatalogsAsDDL', async (c) => {
  // Names without a list give an empty array, which `flatMap` drops, so an unknown name is left
  // out of the reply instead of failing the request.
  const asked = (await c.req.json<string[]>()).flatMap((name) => catalogs[name] ?? [])
  return c.json(Object.fromEntries(asked.map(({ key, list }) => [key, list(c)])))
})

formListRoutes.post('/rest/v2/user/details/getFilteredDDL', async (c) => {
  const { catalog, filterValue } = await c.req.json<Record<string, string>>()
  if (catalog === 'Language') return c.json(languages)
  if (catalog === 'Speciality') {
    // Without a filter value the comparison is with undefined, which matches no speciality, so the
    // reply is an empty list.
    const ofDomain = specialities.filter(({ domain }) => domain === filterValue?.toUpperCase())
    return c.json(ofDomain.map(({ id, name }) => ({ id, name: textFor(c)(name) })))
  }
  // The key joins both values with a space: `County` and `RO` give `County RO`. Combinations that
  // have no list get an empty one.
  return c.json(partsOfPlaces[`${catalog} ${filterValue}`] ?? [])
})
