/*
 * Runs the catalogs store against prepared replies to check what ends up in its state. One test
 * lets two continent requests finish in reverse order, and the other lets one bad entry spoil a
 * list of specialists. A new store is created before each test, because lists kept from an earlier
 * test would change which requests are made.
 */
import { beforeEach, expect, it } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { answerRequests } from '../../../tests/support/replies'
import { createStore, type AppStore } from '..'

let store: AppStore

beforeEach(() => {
  useTexts()
  store = createStore()
})

it('keeps the countries of the continent that was requested last', async () => {
  const replies: Record<string, (value: unknown) => void> = {}
  // Hands each reply's `resolve` to the test, which can then settle Asia before Europe.
  const later = (name: string) => () => new Promise((resolve) => (replies[name] = resolve))
  const asked = answerRequests({
    'GET /rest/v2/specialist/ga/countriesByContinent/1': later('Europe'),
    'GET /rest/v2/specialist/ga/countriesByContinent/2': later('Asia'),
  })
  const europe = store.dispatch('catalogs/getCountriesByContinent', 1)
  const asia = store.dispatch('catalogs/getCountriesByContinent', 2)
  replies.Asia?.([{ id: 5, data: 'Japan' }])
  await asia
  replies.Europe?.([{ id: 6, data: 'Romania' }])
  // The outdated request still gives its own caller the Romanian list, although the store ignores
  // it.
  expect(await europe).toEqual([{ label: 'Romania', value: 6 }])
  expect(store.state.catalogs.countriesByContinent).toEqual([{ label: 'Japan', value: 5 }])

  // Asia's list is still held, so this third dispatch adds no request and the count stays at 2.
  await store.dispatch('catalogs/getCountriesByContinent', 2)
  expect(asked).toHaveLength(2)
})

it('stores specialists with their full names and photo paths, but none if one of them is invalid', async () => {
  const sent = { firstName: 'Ana', lastName: 'Pop', photo: 'a.jpg', avatar: 'b.jpg', heading: '{}' }
  const whole = { ...sent, title: 'Dr.', description: '{"en":"Hello"}' }
  const load = () => store.dispatch('catalogs/getPublicSpecialists', { length: 8 })

  answerRequests({ '*': [whole, { ...sent, description: 'not JSON' }] })
  await expect(load()).rejects.toThrow(SyntaxError)
  expect(store.state.catalogs.specialists).toEqual([])

  answerRequests({ '*': [whole, { ...whole, title: '' }] })
  await load()
  expect(store.state.catalogs.specialists).toMatchObject([
    { fullName: 'Dr. Ana Pop', photo: '/public-assets/a.jpg', description: { en: 'Hello' } },
    { fullName: 'Ana Pop' },
  ])
})
