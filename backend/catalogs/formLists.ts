import type { CatalogEntry } from '@/types/catalogOption'
import { textFor } from '../server/localeText'
import { routes, type Call } from '../server/routes'
import { countries, partsOfPlaces } from './places'

export const formListRoutes = routes()

const paymentTypes = [
  { code: 'Card', en: 'Card', ro: 'Card' },
  { code: 'DirectTransfer', en: 'Bank transfer', ro: 'Transfer bancar' },
  { code: 'Cash', en: 'Cash', ro: 'Numerar' },
]

/** By the name that a request gives; the reply has the list under `key`. */
const catalogs: Record<string, { key: string; list: (c: Call) => CatalogEntry[] }> = {
  Country: {
    key: 'countryId',
    list: (c) => countries(/^[a-z]{2}/.exec(c.req.header('Accept-Language') ?? '')?.[0] ?? 'en'),
  },
  PaymentType: {
    key: 'PaymentType',
    list: (c) => paymentTypes.map(({ code, ...name }) => ({ code, name: textFor(c)(name) })),
  },
}

formListRoutes.post('/rest/v2/user/details/getCatalogsAsDDL', async (c) => {
  const asked = (await c.req.json<string[]>()).flatMap((name) => catalogs[name] ?? [])
  return c.json(Object.fromEntries(asked.map(({ key, list }) => [key, list(c)])))
})

formListRoutes.post('/rest/v2/user/details/getFilteredDDL', async (c) => {
  const { catalog, filterValue } = await c.req.json<Record<string, string>>()
  return c.json(partsOfPlaces[`${catalog} ${filterValue}`] ?? [])
})
