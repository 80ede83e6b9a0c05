/*
 * Answers the filter lists, the search and the pictures behind finding a specialist. Both search
 * routes start from search, which keeps the specialists that meet the rating and all the filters;
 * pageOf then cuts out one page, and cardOf shapes each entry. The captions route also narrows by
 * name before the paging, so its totals count the matching names alone.
 */
import type { Context } from 'hono'
import { searchText } from '@/core/formats/text'
import type { SpecialistCard } from '@/types/specialistCard'
import { textFor } from '../localeText'
import { portrait } from '../portrait'
import { routes, type BackendEnv } from '../routes'
import { benefits, domainAreas, domains, proficiencies, specialities, type Field } from '../seed/fields'
import { ratingOf } from '../seed/reviews'
import type { Specialist } from '../seed/specialists'

/** Finding a specialist: the fields of help, the search and its filters. */
export const discoveryRoutes = routes()

const lists: Record<string, Field[]> = {
  '/api/helpstore/v1/filters/domains': domains,
  '/api/helpstore/v1/filters/specialities': specialities,
  '/api/helpstore/v1/filters/proficiencies': proficiencies,
  '/api/helpstore/v1/filters/benefits': benefits,
  '/rest/v2/public/domainAreas': domainAreas,
  '/rest/v2/public/domains': domains,
}
// One handler serves all the lists. The translation happens inside it, at each request, because
// the language depends on the caller.
for (const [path, fields] of Object.entries(lists)) {
  discoveryRoutes.get(path, (c) => c.json(translated(c, fields)))
}

discoveryRoutes.get('/rest/v2/public/specialties/:domainId', (c) => {
  // For an unknown id the comparison below is with undefined, so no speciality that has a domain
  // matches.
  const domain = domains.find(({ id }) => id === Number(c.req.param('domainId')))
  return c.json(
    translated(
      c,
      specialities.filter((speciality) => speciality.domain === domain?.code),
    ),
  )
})

discoveryRoutes.get('/api/helpstore/v1/specialists', (c) => c.json(pageOf(c, search(c))))

discoveryRoutes.get('/api/helpstore/v1/specialists-captions', (c) => {
  // The typed name and the full names both go through searchText, so they are compared in the same
  // form.
  const name = searchText(c.req.query('name') ?? '').trim()
  return c.json(
    pageOf(
      c,
      search(c).filter(({ fName, lName }) => searchText(`${fName} ${lName}`).includes(name)),
    ),
  )
})

discoveryRoutes.get('/rest/public/call/getPhoto/:userID', (c) => {
  const userID = Number(c.req.param('userID'))
  const { accounts, specialists } = c.var.state
  // Specialists are looked up first, so their portrait wins when an account has the same id.
  const look =
    specialists.find((specialist) => specialist.userID === userID)?.look ??
    accounts.find(({ details }) => details.id === userID)?.look
  return look ? c.body(portrait(look), 200, { 'Content-Type': 'image/svg+xml' }) : c.body(null, 404)
})

discoveryRoutes.get('/public-assets/benefits/:code', (c) => {
  const benefit = benefits.find(({ code }) => code === c.req.param('code'))
  // A benefit without a colour has no picture and gets the same 404 as an unknown code.
  if (!benefit?.colour) return c.notFound()
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32">
    <rect width="32" height="32" rx="8" fill="${benefit.colour}"/>
    <path d="M16 24c-9-6-9-13-4-13 2 0 4 2 4 3 0-1 2-3 4-3 5 0 5 7-4 13z" fill="#fff"/>
  </svg>`
  return c.body(picture, 200, { 'Content-Type': 'image/svg+xml' })
})

function translated(c: Context, fields: Field[]) {
  const text = textFor(c)
  // Name and description are taken out and put back as text in one language; the other fields pass
  // through. An absent description stays absent.
  return fields.map(({ name, description, ...field }) => ({
    ...field,
    name: text(name),
    description: description && text(description),
  }))
}

/** What each filter compares: one of the chosen codes must be among the specialist's. */
const codesOf: Record<string, (specialist: Specialist) => (string | undefined)[]> = {
  // The keys are the names of the query parameters. Single values are wrapped in a list, so that
  // search can treat all filters alike.
  domain: ({ domain }) => [domain],
  benefit: ({ benefits }) => benefits,
  specialities: ({ specialities }) => specialities,
  proficiencies: ({ proficiency }) => [proficiency],
  productIds: ({ productIds = [] }) => productIds,
  clinicCodes: ({ clinicCode }) => [clinicCode],
}

function search(c: Context<BackendEnv>): Specialist[] {
  const leastRating = Number(c.req.query('rating') ?? 0)
  const isFound = (specialist: Specialist) =>
    Object.entries(codesOf).every(([filter, codes]) => {
      // A filter missing from the query lets everybody through. Codes within one filter are
      // alternatives, while the filters add up: domain=X&benefit=A,B keeps specialists of X who
      // have A or B.
      const chosen = c.req.query(filter)?.split(',')
      return !chosen || chosen.some((code) => codes(specialist).includes(code))
    })
  return c.var.state.specialists.filter(
    (specialist) => ratingOf(specialist) >= leastRating && isFound(specialist),
  )
}

function pageOf(c: Context, specialists: Specialist[]) {
  // Pages count from 0. With 13 found and a size of 6, page 2 starts at 12 and holds one card, and
  // totalPages is 3.
  const size = Number(c.req.query('size') ?? 6)
  const start = Number(c.req.query('page') ?? 0) * size
  return {
    content: specialists.slice(start, start + size).map(cardOf),
    totalElements: specialists.length,
    totalPages: Math.ceil(specialists.length / size),
  }
}

/**
 * Here imgSrc is the bare user id, not a path, and it stays empty for a specialist without a
 * photo. The first speciality in the list stands for them all.
 */
export const cardOf = (specialist: Specialist): SpecialistCard => ({
  pemixUrl: specialist.pemixUrl,
  name: `${specialist.fName} ${specialist.lName}`,
  imgSrc: specialist.photo === 'none' ? '' : String(specialist.userID),
  domain: specialist.domain,
  speciality: specialist.specialities[0],
  rating: ratingOf(specialist),
  reviews: specialist.reviews,
  appCount: specialist.sessions,
  yearCount: specialist.years,
  price: specialist.price,
  currency: specialist.currency,
})
