/*
 * Searches the specialists and answers with one page of cards. Both routes start with `search`,
 * which applies the filters and the least rating from the query; the route for captions then
 * narrows the result by name. `pageOf` comes last, because its totals have to count all matches
 * and not just those on the page.
 */
import { searchText } from '@/core/formats/text'
import type { SpecialistCard } from '@/types/specialistCard'
import { nameOf, type Practice, type Specialist } from '../people/person'
import { specialistsIn } from '../people/records'
import { ratingOf, reviewsOf } from '../people/seed/reviews'
import { routes, type Call } from '../server/routes'
import { productIdsOf } from '../shop/products'

export const searchRoutes = routes()

searchRoutes.get('/api/helpstore/v1/specialists', (c) => c.json(pageOf(c, search(c))))

searchRoutes.get('/api/helpstore/v1/specialists-captions', (c) => {
  // The wanted name and the specialist's name both pass through `searchText`, so that they are
  // compared in the same form.
  const name = searchText(c.req.query('name') ?? '')
  const found = search(c).filter((specialist) => searchText(nameOf(specialist)).includes(name))
  return c.json(pageOf(c, found))
})

/** The specialist's codes for each filter. A specialist matches if the user has chosen at least one of these codes. */
const codesOf: Record<string, (practice: Practice, id: number) => (string | undefined)[]> = {
  // The keys are the names of the query parameters, and `search` goes through them all, so a new
  // filter needs just a new entry.
  domain: ({ domain }) => [domain],
  benefit: ({ benefits }) => benefits,
  specialities: ({ specialities }) => specialities,
  proficiencies: ({ proficiencies }) => proficiencies,
  productIds: (_, id) => productIdsOf(id),
  // A missing clinic code is undefined and so never equals a chosen code, which is a string.
  clinicCodes: ({ clinicCode }) => [clinicCode],
}

function search(c: Call): Specialist[] {
  const leastRating = Number(c.req.query('rating') ?? 0)
  const isFound = ({ id, practice }: Specialist) =>
    Object.entries(codesOf).every(([filter, codes]) => {
      const chosen = c.req.query(filter)?.split(',')
      // A filter that the query doesn't mention lets everybody pass.
      return !chosen || chosen.some((code) => codes(practice, id).includes(code))
    })
  return specialistsIn(c).filter((specialist) => ratingOf(specialist) >= leastRating && isFound(specialist))
}

function pageOf(c: Call, specialists: Specialist[]) {
  const size = Number(c.req.query('size') ?? 6)
  // Pages count from 0: page 2 with size 6 starts at index 12. A page beyond the end is empty but
  // still has the right totals.
  const start = Number(c.req.query('page') ?? 0) * size
  return {
    content: specialists.slice(start, start + size).map(cardOf),
    totalElements: specialists.length,
    totalPages: Math.ceil(specialists.length / size),
  }
}

/**
 * `speciality` is the code of the main speciality, not its translated name as in the profile.
 */
export function cardOf(specialist: Specialist): SpecialistCard {
  const { pemixUrl, domain, specialities, sessions, years, price, currency } = specialist.practice
  return {
    pemixUrl,
    domain,
    price,
    currency,
    reviews: reviewsOf(specialist).length,
    name: nameOf(specialist),
    imgSrc: specialist.photo ? String(specialist.id) : '',
    speciality: specialities[0],
    rating: ratingOf(specialist),
    appCount: sessions,
    yearCount: years,
  }
}
