/*
 * Checks the filters' way from the URL to the request and back to the URL, and the rounding of
 * totals.
 */
import { expect, it } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { isFiltered, readFilters, roundTotal, toParams, toQuery } from './searchFilters'

const router = createRouter({ history: createMemoryHistory(), routes: [{ path: '/', component: {} }] })

// A repeated `domain` or `rating`, an empty value, an unknown key and a rating that isn't a number
// all count as no filter.
it.each([
  [{}, {}],
  [
    { domain: 'PSIHO', specialities: 'COUPLE' },
    { domain: 'PSIHO', specialities: 'COUPLE' },
  ],
  [{ specialities: ['COUPLE', 'TRAUMA'] }, { specialities: 'COUPLE,TRAUMA' }],
  [
    { rating: '4', clinicCodes: 'dasolin' },
    { rating: '4', clinicCodes: 'dasolin' },
  ],
  [{ domain: ['A', 'B'], benefit: '', rating: ['4', '5'], unknown: 'x' }, {}],
  [{ rating: 'many' }, {}],
])('reads the query %j, and sends it to the back end as %j', (query, sent) => {
  const filters = readFilters(query)
  const params = Object.entries(toParams(filters)).filter(([, value]) => value !== null)
  expect(Object.fromEntries(params)).toEqual(sent)
  expect(isFiltered(filters)).toBe(Object.keys(sent).length > 0)
  // The real router turns the number 4 into the string '4', which `readFilters` needs to recognise
  // a rating.
  expect(readFilters(router.resolve({ path: '/', query: toQuery(filters) }).query)).toEqual(filters)
})

// The largest step that fits decides: 1234 is cut to a multiple of 1000, and 999 to one of 100.
it.each([
  [undefined, '0'],
  [9, '9'],
  [10, '10+'],
  [99, '90+'],
  [999, '900+'],
  [1234, '1000+'],
])('rounds %s to %s', (total, text) => expect(roundTotal(total)).toBe(text))
