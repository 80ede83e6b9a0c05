/*
 * Tests the appointments module through a new store for each case, with prepared replies in place
 * of the back end. Most cases count the requests as well as checking the state, because the module
 * decides per call whether to answer from the store, join a running request or ask again. The last
 * cases use mutations and getters alone, for the lines of a prescription and the diagnoses.
 */
import { beforeEach, expect, it } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import { createStore, type AppStore } from '..'

let store: AppStore

beforeEach(() => {
  useTexts()
  store = createStore()
})

it('stores a page of appointments apart from the whole list', async () => {
  const asked = answerRequests({ '*': [{ id: 'a' }] })
  const load = (query?: { count?: number; offset?: number }) =>
    store.dispatch('appointments/getMyAppointments', { payload: { ascending: true }, query })
  await load({ count: 3, offset: 0 })
  expect(store.state.appointments).toMatchObject({ filteredAppointments: [{ id: 'a' }], appointments: [] })
  // An empty query counts as no query, so this reply goes to the whole list and the path gets no
  // parameters.
  await load({})
  expect(store.state.appointments.appointments).toEqual([{ id: 'a' }])
  expect(asked.map(({ request }) => request)).toEqual([
    'POST /rest/v2/client/getMyAppointments?count=3&offset=0',
    'POST /rest/v2/client/getMyAppointments',
  ])
})

it('reloads the clients only for another role, or when forced', async () => {
  const asked = answerRequests({ '*': [{ id: 1, name: 'Ana' }] })
  const load = (userRole: 'prov' | 'admin', force?: boolean) =>
    store.dispatch('appointments/getClients', { userRole, force })
  await load('prov')
  await load('prov')
  // The second call finds clients already loaded for the same role and sends nothing.
  expect(asked).toHaveLength(1)
  await load('admin')
  await load('admin', true)
  // The change of role costs one request and `force` another, although the list was filled each
  // time.
  expect(asked).toHaveLength(3)
})

it('keeps the details of the specialist who was requested last', async () => {
  // Holds back the reply for the second specialist until `arrive` is called, so that it comes
  // after the newer calls for the first.
  const late = laterReply()
  const pathOf = (slug: string) => `GET /rest/v2/public/profile-page/${slug}/specialist-details`
  const asked = answerRequests({
    [pathOf('ana')]: { providerUrl: 'ana', userID: 1 },
    [pathOf('bob')]: late.reply,
  })
  const load = (pemixURL: string) => store.dispatch('appointments/getSpecialistDetails', { pemixURL })

  await load('ana')
  const bob = load('bob')
  // This returns to the first specialist, whose details are still in the store.
  await load('ana')
  // The id is passed as text while the store holds the number 1. They still match because the
  // action compares both as strings, so no request is sent.
  await store.dispatch('appointments/getSpecialistDetailsById', '1')
  late.arrive({ providerUrl: 'bob', userID: 2 })
  await bob
  // An answer from the store also counts as the latest request, which is why the late reply for
  // 'bob' is dropped.
  expect(store.state.appointments.specialistDetails?.providerUrl).toBe('ana')
  expect(asked).toHaveLength(2)
})

it("shares a running request for a specialist's reviews, and later loads them again", async () => {
  const asked = answerRequests({ '*': [{ user: 'Ana' }] })
  const load = (userID: number | null) => store.dispatch('appointments/getProviderReviews', { userID })
  // Both calls start before a reply has arrived, so the second joins the first. Once that has
  // finished, the next call asks again, because this cache keeps only running requests.
  await Promise.all([load(null), load(null)])
  expect(asked).toHaveLength(1)
  await load(null)
  expect(asked).toHaveLength(2)
  await load(5)
  expect(asked[2]?.body).toEqual({ userID: 5 })
})

it('adds further testimonials to the first', async () => {
  const replies = [
    { count: 2, list: [{ user: 'Ana' }] },
    { count: 2, list: [{ user: 'Bob' }] },
  ]
  answerRequests({ '*': () => replies.shift() })
  const load = (index: number, getMoreReviews?: boolean) =>
    store.dispatch('appointments/getTestimonials', {
      payload: { userID: 1, amount: 1, index },
      getMoreReviews,
    })
  // Index 0 replaces the list, and the next call appends to it because `getMoreReviews` is set.
  await load(0)
  await load(1, true)
  expect(store.state.appointments).toMatchObject({
    testimonialsCount: 2,
    testimonials: [{ user: 'Ana' }, { user: 'Bob' }],
  })
})

it('ends the list of testimonials at an empty page, even if the back end counts more', async () => {
  const replies = [{ count: 2, list: [{ user: 'Ana' }] }, { count: 2 }, { count: 2 }]
  answerRequests({ '*': () => replies.shift() })
  const countAfter = async (index: number) => {
    const payload = { userID: 1, amount: 1, index }
    await store.dispatch('appointments/getTestimonials', { payload, getMoreReviews: index > 0 })
    return store.state.appointments.testimonialsCount
  }
  // The first page holds one review, so the reported count of 2 stands. The second page is empty,
  // so the count becomes the number of reviews held, 1. The third call replaces the list with an
  // empty one, which makes it 0.
  expect([await countAfter(0), await countAfter(1), await countAfter(0)]).toEqual([2, 1, 0])
})

it('edits and removes the selected line of a prescription, and does nothing if no line is selected', () => {
  const lines = () => store.getters['appointments/getTreatment'].map(({ drug }) => drug)
  store.commit('appointments/setTreatment', [{ drug: 'A' }, { drug: 'B' }])
  // `{}` means that no line was opened yet and -1 stands for a new one. Neither equals an index in
  // the list, so removing leaves both lines in place.
  for (const nothing of [{}, -1]) {
    store.commit('appointments/setSelectedTreatment', nothing)
    store.commit('appointments/removeTreatment')
    expect(store.getters['appointments/getSpecificTreatment']).toBeUndefined()
  }
  expect(lines()).toEqual(['A', 'B'])

  store.commit('appointments/setSelectedTreatment', 0)
  // Replaces the line at the selected index and leaves the selection as it is, so the getter and
  // the removal below still refer to index 0.
  store.commit('appointments/editTreatment', { drug: 'C' })
  expect(store.getters['appointments/getSpecificTreatment']).toEqual({ drug: 'C' })
  store.commit('appointments/removeTreatment')
  expect(lines()).toEqual(['B'])
})

it('turns diagnoses into options', () => {
  // A bare name serves as both label and value and counts as checked. The second entry shows that
  // an explicit false is kept and not replaced by that default.
  store.commit('appointments/updatedDiagnosesList', [
    'Insomnia',
    { label: 'Stress', value: { value: 'F43', id: 4, checked: false } },
  ])
  expect(store.getters['appointments/getDiagnosesList']).toEqual([
    { label: 'Insomnia', value: { value: 'Insomnia', id: '', checked: true } },
    { label: 'Stress', value: { value: 'F43', id: 4, checked: false } },
  ])
})
