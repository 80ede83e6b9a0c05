/*
 * Runs the user module's actions in a new store against canned replies, then checks the state, the
 * getters and the requests sent. The cases cover shared requests, recovery after a failure,
 * replies with missing fields, and the effects of a language change on other modules. Each test
 * starts with an empty session storage and its own store, which is also registered as the shared
 * instance.
 */
import { beforeEach, expect, it } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { answerRequests } from '../../../tests/support/replies'
import { getI18n, setStore } from '@/core/sharedInstances'
import { createStore, type AppStore } from '..'

const details = {
  id: 7,
  uuid: 'u-7',
  fullName: 'Ana Pop',
  language: 'RO',
  onboarding: { client: false, specialist: true },
  role: { isAdmin: true },
  premium: false,
  stores: [{ code: 'pelka' }],
  businessUnit: 'PELKA',
}
const detailsPath = 'GET /rest/v2/user/details/'
const rolesPath = 'GET /Auth/user/roles'

let store: AppStore

beforeEach(() => {
  // Loading the user writes the language here, and it would otherwise carry over into the next
  // test.
  sessionStorage.clear()
  useTexts()
  store = createStore()
  // `updateUserLang` reads page metadata through the shared instance, so that has to be the store
  // under test.
  setStore(store)
})

it('loads the user only once for several callers', async () => {
  const asked = answerRequests({ [detailsPath]: details, [rolesPath]: { isCustomer: true } })
  // All ten calls start before a reply arrives, so they have to share one running load.
  const answers = await Promise.all(Array.from({ length: 10 }, () => store.dispatch('userInfo/getUserInfo')))

  expect(asked.map(({ request }) => request)).toEqual([detailsPath, rolesPath])
  expect(answers[9]).toEqual(details)
  // Several values differ from the reply: premium is true because of the admin role although
  // `premium` is false, finished onboarding is inverted to "needs onboarding", and the business
  // unit is in lower case.
  expect(store.state.userInfo).toMatchObject({
    userName: 'Ana Pop',
    userLang: 'RO',
    clientNeedsOnboarding: true,
    specialistNeedsOnboarding: false,
    userHasPremium: true,
    userRole: { isCustomer: true },
    businessUnit: 'pelka',
    userUuid: 'u-7',
  })
  expect(sessionStorage.getItem('userLang')).toBe('ro')
  expect(getI18n().locale.value).toBe('ro')
})

it('tries again after a failure, and keeps the details that had loaded', async () => {
  let isOnline = false
  answerRequests({
    [detailsPath]: { ...details, language: undefined, onboarding: undefined },
    // A function is evaluated for each request, so changing `isOnline` later changes the reply.
    [rolesPath]: () => (isOnline ? { isProvider: true } : new Error('offline')),
  })
  await expect(store.dispatch('userInfo/getUserInfo')).rejects.toThrow('Network error')
  // The details are committed before the roles are awaited, so the name is there although the
  // action rejected.
  expect(store.state.userInfo).toMatchObject({ userName: 'Ana Pop', userLang: '', userRole: {} })
  expect(store.state.userInfo.clientNeedsOnboarding).toBeNull()
  expect(getI18n().locale.value).toBe('en')

  isOnline = true
  // No `renew` is passed: a failed load must not be shared with later callers.
  await store.dispatch('userInfo/getUserInfo')
  expect(store.state.userInfo.userRole).toEqual({ isProvider: true })
})

it('understands replies that leave out empty fields', async () => {
  answerRequests({
    [detailsPath]: { ...details, stores: undefined },
    [rolesPath]: {},
    'GET /rest/v2/client/invalidEmail': {},
  })
  await store.dispatch('userInfo/getUserInfo')
  expect(store.getters['userInfo/userAvailableStores']).toEqual([])
  expect(await store.dispatch('userInfo/checkIfEmailIsValidated')).toEqual({ email: null })
  expect(store.getters['userInfo/userEmailValidated']).toBe(true)
})

it('checks the session again only when forced or unknown', async () => {
  let session = false
  const asked = answerRequests({ 'GET /rest/v2/public/islogged': () => session })
  const ask = (force?: boolean) => store.dispatch('userInfo/getIsLoggedIn', force)

  expect(await Promise.all([ask(), ask()])).toEqual([false, false])
  session = true
  // The earlier `false` counts as a known answer, so the changed session goes unnoticed until a
  // forced check.
  expect(await ask()).toBe(false)
  expect(asked).toHaveLength(1)
  expect(await ask(true)).toBe(true)
  expect(store.getters['userInfo/isLoggedIn']).toBe(true)
})

it('loads the number of unread messages again on each call', async () => {
  // The count arrives as text and has to end up as a number in the state.
  let unread = '7'
  answerRequests({ 'GET /rest/v2/account/cust/unreadMessagesCount': () => unread })
  await store.dispatch('userInfo/getNewMessages', 'cust')
  expect(store.state.userInfo.newMessages).toBe(7)
  unread = '0'
  await store.dispatch('userInfo/getNewMessages', 'cust')
  expect(store.state.userInfo.newMessages).toBe(0)
})

it.each([
  [undefined, '00:30'],
  [45, '00:45'],
  [90, '01:30'],
  [600, '10:00'],
])('converts a default appointment length of %s minutes to "%s"', async (appDuration, expected) => {
  const asked = answerRequests({ '*': { profileID: 3, appDuration } })
  await store.dispatch('userInfo/getProfileSettingsWithoutClients')
  // The `profileID` in the first reply marks the settings as loaded, so this call sends nothing.
  const held = await store.dispatch('userInfo/getProfileSettingsWithoutClients')
  expect(held.appDefaultDuration).toBe(expected)
  expect(asked).toHaveLength(1)
})

it('rejects when the notification address could not be saved', async () => {
  answerRequests({ '*': Response.json({ errorMessage: 'Not an address' }, { status: 400 }) })
  await expect(store.dispatch('userInfo/setCorporatePrivateEmail', 'a@b')).rejects.toMatchObject({
    errorMessage: 'Not an address',
  })
  // The address is committed after the server accepts it, so a rejected one leaves the state
  // unchanged.
  expect(store.state.userInfo.notificationEmail).toBe('')

  const asked = answerRequests({ '*': true })
  await store.dispatch('userInfo/setCorporatePrivateEmail', 'a@b.ro')
  expect(asked[0]).toMatchObject({ request: 'POST /rest/v2/client/notificationEmail', body: 'a@b.ro' })
  expect(asked[0]?.headers.get('Content-Type')).toBe('text/plain')
  expect(store.state.userInfo.notificationEmail).toBe('a@b.ro')
})

it('clears the texts in the old language when the user chooses another language', async () => {
  // A function, so that each check reads the current state.
  const held = () => [
    store.state.assessment.availableScales.length,
    store.state.pemixProducts.productDetails?.title,
    store.state.pemixProducts.products.items.length,
  ]
  store.commit('assessment/setAvailableScales', [{ id: 1, code: 'PHQ9', name: 'Depression' }])
  store.commit('pemixProducts/updateProductDetails', { rsp: { title: 'Anxiety' } })
  store.commit('pemixProducts/updateProducts', { items: [{ title: 'Anxiety' }] })
  // The locale is already "en", so choosing "EN" is no change and the lists stay.
  await store.dispatch('userInfo/updateUserLang', 'EN')
  expect(held()).toEqual([1, 'Anxiety', 1])
  await store.dispatch('userInfo/updateUserLang', 'RO')
  expect(held()).toEqual([0, undefined, 0])
})
