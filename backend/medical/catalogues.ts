import { searchText } from '@/core/formats/text'
import type { DrugCatalogEntry, DrugCatalogReply } from '@/types/prescription'
import { signedIn } from '../people/signedIn'
import { routes } from '../server/routes'
import { diagnosisNames } from './diagnoses'
import { drugs } from './drugs'

export const catalogueRoutes = routes()

catalogueRoutes.get('/api/medical-service/catalog/diagnosis', signedIn, (c) =>
  c.json([...diagnosisNames].map(([code, name]) => ({ code, name }))),
)

const holds = (name: string, asked: string) => name.includes(asked)

/** Whether a drug's strength fits the typed text. "50" fits "50 mg", but neither "150 mg" nor "500 mg". */
function isStrength(name: string, asked: string) {
  const [whole, begun] = [name.replaceAll(' ', ''), asked.replaceAll(' ', '')]
  return !begun || (whole.startsWith(begun) && parseFloat(whole) === parseFloat(begun))
}

/** To find a drug, doctors fill in these fields in order. Each field only suggests what fits the fields before it. */
const searches = [
  { path: 'dci', field: 'dciCode', list: 'dciCodes', hasIds: false },
  { path: 'pharmaForm', field: 'pharmaForm', list: 'pharmaForm', hasIds: false },
  { path: 'concentration', field: 'concentration', list: 'concentration', hasIds: true },
  { path: 'tradeName', field: 'tradeName', list: 'tradeName', hasIds: true },
] as const

for (const [place, { path, field, list, hasIds }] of searches.entries()) {
  catalogueRoutes.get(`/api/medical-service/catalog/drug/${path}`, signedIn, (c) => {
    const asked = (name: string) => searchText(c.req.query(name) ?? '')
    const left = drugs.filter((drug) =>
      searches.slice(0, place).every((above) => searchText(drug[above.field] ?? '') === asked(above.field)),
    )
    // Each value is listed only once, with the id of the first drug that has it. So in `drugs`, the drug without a
    // trade name must come first.
    const entries = left.flatMap((drug): DrugCatalogEntry[] => {
      const name = drug[field]
      if (!name || left.find((other) => other[field] === name) !== drug) return []
      return [{ code: name, name, id: hasIds ? drug.id : undefined }]
    })
    const exact = entries.filter(({ name }) => searchText(name) === asked(field))
    // A search for the concentration "50" must not find "500 mg", since the app selects a single result automatically.
    const fits = field === 'concentration' ? isStrength : holds
    const found = exact.length ? exact : entries.filter(({ name }) => fits(searchText(name), asked(field)))
    return c.json<DrugCatalogReply>({ [list]: found })
  })
}
