// @vitest-environment node
import { expect, it } from 'vitest'
import type { SpecialistsPage } from '@/types/specialistCard'
import { createBackend } from '..'

/**
 * One backend serves all these tests. They only send searches, so they don't reset it in between.
 */
const backend = createBackend()
/**
 * Hands the request straight to the backend, without a network. The host is there just because a
 * `Request` needs a full URL.
 */
const find = async (query: string, list = 'specialists'): Promise<SpecialistsPage> =>
  (await backend.fetch(new Request(`http://localhost/api/helpstore/v1/${list}?${query}`))).json()

it('lists all 24 specialists on four pages, each only once', async () => {
  // Pages count from 0, and 4 pages of 6 make 24. If two pages overlapped, the set below would be
  // smaller.
  const pages = await Promise.all([0, 1, 2, 3].map((page) => find(`page=${page}&size=6&sort=`)))
  const names = pages.flatMap(({ content }) => content.map(({ name }) => name))
  expect(pages[0]).toMatchObject({ totalElements: 24, totalPages: 4 })
  expect(new Set(names).size).toBe(24)
})

// Codes after a comma are alternatives, while separate filters must all match. The ampersand
// inside a code is encoded as `%26`, or it would end the value.
it.each([
  ['domain=MEDITATION_%26_YOGA', ['Jonas Bergström', 'Priya Raman']],
  ['specialities=BUDGET,MOBILITY', ['Radu Cernat', 'Kofi Mensah']],
  ['domain=FAM&proficiencies=SUPERVISED', ['Ruxandra Ionașcu']],
  ['benefit=PELKA_WELLBEING&domain=COACH', ['Ngozi Okafor']],
  ['clinicCodes=dasolin&rating=5', []],
])('finds the specialists who match %s', async (query, names) => {
  expect((await find(query)).content.map(({ name }) => name)).toEqual(names)
})

it('finds names regardless of capitals and accents', async () => {
  const { content } = await find('name=SERBAN', 'specialists-captions')
  expect(content).toMatchObject([{ name: 'Șerban Stoica' }])
})
