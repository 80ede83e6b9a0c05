/*
 * Mounts the whole profile page with a router, a store and prepared replies, then checks what is
 * shown, which requests go out and where the router ends up. A test builds its table with
 * `replies`, passes it to `answerRequests` and calls `open`. Changing that same table later
 * changes the answers to later requests, which is how the tests imitate a retry or a login. The
 * list returned by `answerRequests` keeps growing while the page runs, so requests can be counted
 * at the end.
 */
import { flushPromises } from '@vue/test-utils'
import { QLayout } from 'quasar'
import { expect, it, vi } from 'vitest'
import { h } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'
import { notify } from '@/core/notices/notify'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { createStore } from '@/store'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests, laterReply, type Asked } from '../../../../tests/support/replies'
import { fakeMessageSocket } from '../../../../tests/support/fakeMessageSocket'
import SpecialistProfile from './SpecialistProfile.vue'

/**
 * Lies 40 days ahead, so it can't pass while the tests run.
 */
const slot = { id: '', startDate: Date.now() + 40 * 86_400_000, endDate: Date.now() + 41 * 86_400_000 }
const page = '/rest/v2/public/profile-page/anca'
const anca = { profile: { userID: 7, profileID: 5007, fName: 'Anca', lName: 'Voicu' }, showChat: true }
const details = { userID: 7, name: 'Anca Voicu', providerUrl: 'anca', canBookFrom: true }

/**
 * `changes` come last in the object, so a test can override a default reply by using the same key.
 */
const replies = (changes: Record<string, unknown> = {}) => ({
  [`GET ${page}/profile-model`]: anca,
  [`GET ${page}/specialist-details`]: details,
  'GET /rest/v2/public/availableSlots/7': { slots: [slot] },
  'POST /rest/v2/public/provider/getReviewsWithCount': { count: 0, list: [] },
  '*': {},
  ...changes,
})

// The page loads `ProfileChat` late. This import keeps it from arriving after the end of a test.
await import('./ProfileChat.vue')

async function open(address = '/a/anca', store = createStore()) {
  Element.prototype.scrollIntoView = () => {}
  const nothing = { render: () => null }
  // The routes render nothing, because the profile is mounted directly below. The router only
  // shows where a navigation has ended.
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [
      { path: '/a/:pemixUrl/:tab?', name: 'specProfile', component: nothing },
      { path: '/booking/:specialistUrl/:slotStart', name: 'bookingWizardSlot', component: nothing },
      { path: '/:path(.*)*', name: '404', component: nothing },
      { path: '/search', name: 'help-store-search', component: nothing },
    ],
  })
  await router.push(address)
  // Quasar's page components need a `QLayout` around them, so the profile is mounted inside one.
  const framed = { render: () => h(QLayout, () => h(SpecialistProfile, { pemixUrl: 'anca' })) }
  const wrapper = await mountApp(framed, {
    router,
    store,
    plugins: [pemixRoute, fakeMessageSocket()],
  })
  const bookNow = () => wrapper.get('.gtm_bookMeeting_001').trigger('click').then(flushPromises)
  return { wrapper, router, store, bookNow }
}

const slotRequests = (asked: Asked[]) => asked.filter(({ request }) => request.includes('availableSlots'))

it('looks for free times in the second month if the first has none', async () => {
  let requests = 0
  // `requests++` gives the count before this request: 0 for the first, which gets an empty list,
  // and 1 for the second, which gets the slot.
  const asked = answerRequests(
    replies({ 'GET /rest/v2/public/availableSlots/7': () => ({ slots: requests++ ? [slot] : [] }) }),
  )
  const { store } = await open()

  const months = slotRequests(asked).map(({ request }) => new URLSearchParams(request.split('?')[1]))
  expect(months).toHaveLength(2)
  // The second period starts exactly where the first one ends, so no free time between the two is
  // missed.
  expect(months[1]?.get('from')).toBe(months[0]?.get('to'))
  expect(store.state.specialistProfile.monthApps).toEqual([slot])
})

it('replaces free times when the user comes back, but only if one of them may have passed', async () => {
  // One hour ahead is close enough for the page to ask again when the user returns. The other
  // slot, 40 days ahead, isn't, as the second return shows.
  const soon = { ...slot, startDate: Date.now() + 3_600_000 }
  const newer = laterReply()
  const path = 'GET /rest/v2/public/availableSlots/7'
  const answers: Record<string, unknown> = replies({ [path]: { slots: [soon, slot] } })
  const asked = answerRequests(answers)
  const { wrapper, store } = await open()
  // Set after the page has loaded, so only the request caused by the return has to wait for
  // `newer`.
  answers[path] = newer.reply
  const comeBack = () => document.dispatchEvent(new Event('visibilitychange'))

  comeBack()
  await flushPromises()
  // The new reply is still on its way here. The old times stay on offer until it arrives.
  expect(wrapper.find('.gtm_bookMeeting_001').exists()).toBe(true)
  newer.arrive({ slots: [slot] })
  await flushPromises()
  expect(store.state.specialistProfile.monthApps).toEqual([slot])
  comeBack()
  // One request comes from the first load and one from the first return. The second return adds
  // none.
  expect(slotRequests(asked)).toHaveLength(2)
})

it('never offers the free times that the booking page of another specialist has left in the store', async () => {
  // The request has to fail here. A successful reply would replace the slot in the store and hide
  // whether the page had offered the old one.
  answerRequests(replies({ 'GET /rest/v2/public/availableSlots/7': new Error('offline') }))
  const store = createStore()
  store.commit('specialistProfile/updateMonthApps', { slots: [slot] })
  const { wrapper } = await open('/a/anca', store)
  expect(wrapper.find('.gtm_bookMeeting_001').exists()).toBe(false)
})

it('offers only a paid chat that the specialist hasn’t switched off', async () => {
  // The chat that is switched off is both the first and the cheaper one, so finding 90 proves that
  // `status` made the difference.
  const products = [
    { product: 'oneDay', price: 40, status: false },
    { product: 'oneWeek', price: 90, status: true },
  ]
  answerRequests(replies({ [`GET ${page}/paidChatProducts`]: { products } }))
  const { wrapper } = await open()
  expect(wrapper.get('.bookable-service:has(.gtm_bookPaidChat_002)').text()).toContain('90')
})

// An empty profile reply stands for a specialist who doesn't exist, while an `Error` stands for a
// request that got no reply.
it.each([
  ['a specialist who doesn’t exist', {}, '404'],
  ['a lost connection', new Error('offline'), 'specProfile'],
])('shows the 404 page only if the specialist doesn’t exist: %s', async (_, reply, name) => {
  const answers = replies({ [`GET ${page}/profile-model`]: reply })
  answerRequests(answers)
  const { wrapper, router } = await open()
  expect(router.currentRoute.value.name).toBe(name)
  if (name === '404') return

  // Changes the table that is already in use, so the retry button gets a complete profile without
  // a new mount.
  Object.assign(answers, replies())
  await wrapper.get('[role=alert] button').trigger('click')
  await flushPromises()
  expect(wrapper.get('h1').text()).toBe('Anca Voicu')
})

it('says that free times couldn’t be loaded, and doesn’t offer those of the next month instead', async () => {
  const dismiss = vi.fn()
  vi.spyOn(notify, 'notice').mockReturnValue(dismiss)
  let requests = 0
  // Only the first request fails. If the page went on to the next month after that, it would get a
  // slot and the failure would go unnoticed.
  const laterMonth = () => (requests++ ? { slots: [slot] } : Response.json({}, { status: 500 }))
  const answers = replies({ 'GET /rest/v2/public/availableSlots/7': laterMonth })
  answerRequests(answers)
  const { wrapper } = await open()
  expect(wrapper.text()).toContain('failed to load')

  Object.assign(answers, replies())
  await wrapper
    .findAll('button')
    .find((button) => button.text() === 'Retry')
    ?.trigger('click')
  await flushPromises()
  expect(wrapper.find('.gtm_bookMeeting_001').exists()).toBe(true)
  expect(wrapper.text()).not.toContain('failed to load')
  // `dismiss` is what the mocked `notice` returned, so this checks that the successful retry also
  // takes the notice away.
  expect(dismiss).toHaveBeenCalledOnce()
})

it('needs the specialist’s details for a booking, and loads them again after a failure', async () => {
  const answers = replies({ [`GET ${page}/specialist-details`]: new Error('offline') })
  answerRequests(answers)
  const { router, bookNow } = await open()
  // The details are still missing, so the first click has to ask for them again. That fails too,
  // and the user stays on the profile.
  await bookNow()
  expect(router.currentRoute.value.name).toBe('specProfile')

  Object.assign(answers, { [`GET ${page}/specialist-details`]: details })
  await bookNow()
  expect(router.currentRoute.value.fullPath).toBe(`/booking/anca/${slot.startDate}`)
})

it('refuses clients whose company doesn’t pay for this specialist, even if they log in on this page', async () => {
  const answers = replies()
  answerRequests(answers)
  const notice = vi.spyOn(notify, 'notice').mockReturnValue(() => {})
  const { router, store, bookNow } = await open()
  // The details that came with the page still allow a booking. The refusal can only come from a
  // request made after the login.
  answers[`GET ${page}/specialist-details`] = { ...details, canBookFrom: false }
  store.commit('userInfo/updateIsLoggedIn', true)
  await bookNow()
  expect(router.currentRoute.value.name).toBe('specProfile')
  expect(notice.mock.lastCall?.[0].text).toContain("your company doesn't allow")
})

it('removes the specialist from the store when the page is left, and ignores late replies', async () => {
  const slots = laterReply()
  const asked = answerRequests(replies({ 'GET /rest/v2/public/availableSlots/7': slots.reply }))
  const { wrapper, store } = await open()
  wrapper.unmount()
  // An empty month normally leads to a request for the next one, as the first test shows. The
  // count of one below therefore proves that this late reply was ignored.
  slots.arrive({ slots: [] })
  await flushPromises()

  expect(slotRequests(asked)).toHaveLength(1)
  expect(store.state.specialistProfile.profileModel.profile).toEqual({})
  expect(store.state.appointments.specialistDetails).toBeNull()
})

it('leaves no loading overlay on the next page', async () => {
  // This reply never arrives, so the click on the booking button keeps waiting and only leaving
  // the page can end the overlay.
  answerRequests(replies({ [`GET ${page}/specialist-details`]: laterReply().reply }))
  const { wrapper, bookNow } = await open()
  // Quasar adds the overlay to the document body, outside the mounted wrapper, so the whole
  // document is searched.
  const isCovered = () => !!document.querySelector('.q-loading')
  await bookNow()
  await vi.waitFor(() => expect(isCovered()).toBe(true))
  wrapper.unmount()
  await vi.waitFor(() => expect(isCovered()).toBe(false))
})

it('shows only the first year of a membership, and a placeholder text if the specialist has no articles', async () => {
  // Both entries have a start and an end, so the different texts below come from the section and
  // not from the data.
  const model = {
    ...anca,
    licenses: [{ id: 1, denumire: 'Licence', startDate: '2010', endDate: '2030' }],
    memberships: [{ id: 1, denumire: 'Union', startDate: '2012', endDate: '2018' }],
  }
  // Articles are requested with the `profileID`, 5007, whereas free times use the `userID`, 7.
  const posts = 'GET /api/v1/posts/post/5007/page/1/count/10/sort/desc'
  answerRequests(replies({ [`GET ${page}/profile-model`]: model, [posts]: { data: { items: [] } } }))
  const { wrapper } = await open()
  expect(wrapper.get('#licenses .muted').text()).toBe('2010 - 2030')
  expect(wrapper.get('#memberships .muted').text()).toBe('2012')
  expect(wrapper.get('#content h2 + p').text()).toContain('articles')
})

it('sends a message that was written before the login only once, and shows it after the reload', async () => {
  // The reload is replaced by a mock, so the test goes on. Unmounting the page and opening it
  // again plays its part further down.
  const reload = vi.spyOn(window.location, 'reload').mockImplementation(() => {})
  localStorage.setItem('qPemixChatState', JSON.stringify({ message: 'Are you free?' }))
  const answers = replies({
    'GET /rest/v2/public/islogged': true,
    'POST /rest/v2/user/cust/sendMessage': { sentMessage: { id: 1, message: 'Are you free?' } },
  })
  const asked = answerRequests(answers)
  const { wrapper } = await open('/a/anca?loggedin')

  await vi.waitFor(() => expect(reload).toHaveBeenCalled())
  const sent = asked.filter(({ request }) => request.endsWith('/sendMessage'))
  // `toMatchObject` also compares the length of an array, so a second message would fail here.
  expect(sent).toMatchObject([{ body: { clientID: '7', comments: 'Are you free?' } }])
  expect(localStorage.getItem('qPemixChatState')).toBeNull()

  wrapper.unmount()
  const isChatOpen = async () => {
    const { wrapper } = await open()
    const button = await vi.waitFor(() => wrapper.get('.profile-chat__button'))
    await flushPromises()
    wrapper.unmount()
    return button.attributes('aria-expanded')
  }
  // The calls run one after the other. The first visit after the reload finds the chat open, and
  // the next finds it closed, so the chat is reopened only once.
  expect([await isChatOpen(), await isChatOpen()]).toEqual(['true', 'false'])
})
