/*
 * Checks the rules by which a public profile page loads its data: slugs are encoded in paths, a
 * failed profile differs from a missing one, late slots are dropped, and a paid chat isn't
 * requested twice in a row for the same specialist. `answerRequests` returns the requests that
 * were made, and `laterReply` lets a test decide when a reply arrives.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import { createStore, type AppStore } from '..'

let store: AppStore

beforeEach(() => {
  useTexts()
  store = createStore()
})

const pathOf = (slug: string, part: string) => `GET /rest/v2/public/profile-page/${slug}/${part}`
const slots = (profileId: number) =>
  store.dispatch('specialistProfile/getAvailabilitySlots', { profileId, month: { start: 1 } })

it('encodes a profile’s slug in the request, but not in the store', async () => {
  answerRequests({ [pathOf('ana%20pop', 'profile-model')]: { profile: { userID: 7 } } })
  await store.dispatch('specialistProfile/getProfileModel', { pemixUrl: 'ana pop' })
  expect(store.state.specialistProfile.profileModel).toEqual({ profile: { userID: 7 }, pemixUrl: 'ana pop' })
})

it('resolves with undefined if a profile fails to load or its slug would lead to another path, but not if there is none', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {})
  const asked = answerRequests({
    '*': new Response('', { status: 500 }),
    [pathOf('nobody', 'profile-model')]: new Response('', { status: 404 }),
  })
  const load = (pemixUrl: string) => store.dispatch('specialistProfile/getProfileModel', { pemixUrl })
  expect([await load('ana'), await load('..')]).toEqual([undefined, undefined])
  expect(await load('nobody')).toEqual({ pemixUrl: 'nobody' })
  // '..' is refused before anything is sent, so two requests are made, for 'ana' and 'nobody'. Two
  // failures are logged, for 'ana' and '..', as the 404 doesn't count as a failure here.
  expect(asked).toHaveLength(2)
  expect(log).toHaveBeenCalledTimes(2)
})

it("never shows a specialist's slots on another profile, or after the profile was left", async () => {
  const first = laterReply()
  const last = laterReply()
  answerRequests({
    'GET /rest/v2/public/availableSlots/1': first.reply,
    'GET /rest/v2/public/availableSlots/2': { slots: [{ id: 'b' }], price: 150, currency: 'RON' },
    'GET /rest/v2/public/availableSlots/3': last.reply,
  })
  const asked = slots(1)
  await slots(2)
  first.arrive({ slots: [{ id: 'a' }] })
  // The caller still gets the reply to its own request, although the store ignores it.
  expect(await asked).toEqual({ slots: [{ id: 'a' }] })
  expect(store.state.specialistProfile).toMatchObject({
    monthApps: [{ id: 'b' }],
    slotsDefaults: { price: 150 },
  })

  const left = slots(3)
  // This stands for leaving the profile: committing an empty reply must also make the pending
  // request outdated.
  store.commit('specialistProfile/updateMonthApps', { slots: [] })
  last.arrive({ slots: [{ id: 'c' }] })
  await left
  expect(store.state.specialistProfile.monthApps).toEqual([])
})

it('requests a specialist’s paid chats only once, until they are cleared', async () => {
  const offer = {
    type: 'Chat',
    products: [
      { product: 'DAY', status: false },
      { product: 'MONTH', status: true },
    ],
  }
  const asked = answerRequests({ '*': offer, [pathOf('bob', 'paidChatProducts')]: '' })
  const load = (pemixUrl: string) =>
    store.dispatch('specialistProfile/loadPaidChatProducts', { pemixUrl, language: 'en' })
  const offered = () => store.state.specialistProfile.activePaidChatProducts.map(({ product }) => product)

  // The two calls overlap, so the second must share the first one's request rather than find a
  // stored result.
  expect(await Promise.all([load('ana'), load('ana')])).toEqual([offer, offer])
  expect(await load('ana')).toEqual(offer)
  expect(asked).toHaveLength(1)
  expect(offered()).toEqual(['MONTH'])

  // The empty text becomes null: this specialist offers no paid chat.
  expect(await load('bob')).toBeNull()
  expect(offered()).toEqual([])

  await load('ana')
  store.commit('specialistProfile/updatePaidChatProducts', null)
  await load('ana')
  // Four requests: 'ana', 'bob', 'ana' again because 'bob' replaced it, and 'ana' once more after
  // the store was cleared.
  expect(asked).toHaveLength(4)
})
