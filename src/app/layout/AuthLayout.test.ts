/*
 * Mounts the layout of the sign-in pages and checks what it does around the forms: switching
 * between the sign-ups, taking signed-in users home, reporting a lost session or connection, and
 * deleting downloaded files after a log-out. The sign-in state reaches it from three sides, which
 * the tests set separately: the store, the keys in local storage and the back end's reply to
 * `islogged`. Routes live in a memory router, while full page loads are recorded by
 * `watchPageLoads`.
 */
import { flushPromises, type VueWrapper } from '@vue/test-utils'
import { beforeEach, expect, it, test, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { eventBus } from '@/core/eventBus'
import * as partners from '@/core/partners/currentCompany'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { notify } from '@/core/notices/notify'
import { forgetLostSession } from '@/core/personalData'
import { getLocalStorage } from '@/core/storage'
import { saveFile } from '@/plugins/files'
import { createStore } from '@/store'
import { watchPageLoads } from '../../../tests/support/core'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import AuthLayout from './AuthLayout.vue'

// The header loads later than the layout, so it would appear in the middle of some tests.
vi.mock('./header/TransitoryPageHeader.vue', () => ({ __esModule: true, default: () => 'The header' }))

const page = { render: () => null }
const names = ['login', 'signup', 'signup-specialist', 'recover', 'reset']
const routes = [
  {
    path: '/:lang',
    component: page,
    children: [
      { path: '', name: 'loginFallback', component: page },
      ...names.map((name) => ({ path: name, name, component: page })),
    ],
  },
]

/**
 * Tests that pass this store share its state, so each of them sets `isLoggedIn` before it relies
 * on it.
 */
const store = createStore()
const findFolder = vi.fn<typeof window.resolveLocalFileSystemURL>()

beforeEach(() => {
  // By default the phone reports that the folder can't be found, so there is nothing to delete.
  // The log-out test replaces this answer.
  findFolder.mockReset().mockImplementation((_folder, _found, failure) => failure({ code: 1 }))
  vi.stubGlobal('device', { platform: 'Android' })
  vi.stubGlobal('cordova', { file: { dataDirectory: 'file:///data/files/' } })
  vi.stubGlobal('resolveLocalFileSystemURL', findFolder)
})

/**
 * Opens the layout at a path, with the sign-in state already in the store when the layout is
 * created. `switchButton` searches anew at each call, because the button changes with the route.
 */
async function open(path: string, isLoggedIn = false) {
  answerRequests({ '*': [] })
  store.commit('userInfo/updateIsLoggedIn', isLoggedIn)
  const router = createRouter({ history: createMemoryHistory(), routes })
  await router.push(path)
  const layout = await mountApp(AuthLayout, { router, store, plugins: [pemixRoute] })
  const switchButton = () => layout.find('.auth-layout__form .q-btn')
  return { router, switchButton }
}

it.each([
  ['/en', 'Create a Specialist account', '/en/signup-specialist'],
  ['/bg/signup', 'Create a Specialist account', '/bg/signup-specialist'],
  ['/en/signup-specialist', 'Create a Client account', '/en/signup'],
])('the page %s has a button "%s", which opens %s', async (path, label, target) => {
  // The switch must keep the language and the whole query: `/bg/signup` with these parameters
  // becomes `/bg/signup-specialist` with the same ones.
  const query = '?deep_link_data=page&utm_source=mail'
  const { router, switchButton } = await open(path + query)
  expect(switchButton().text()).toBe(label)
  await switchButton().trigger('click')
  await flushPromises()
  expect(router.currentRoute.value.fullPath).toBe(target + query)
})

test('the password pages and a partner’s site have no button "Create a Specialist account"', async () => {
  expect((await open('/en/recover')).switchButton().exists()).toBe(false)
  const company = partners.getCompanyByCode('dasolin')!
  vi.spyOn(partners, 'getCurrentCompany').mockReturnValue({ ...company, mainWebsiteDomain: '' })
  expect((await open('/en/login')).switchButton().exists()).toBe(false)
})

test('the layout opens the login and the sign-up when an event asks for them', async () => {
  // This listener is registered before the layout exists and fails if it is reached, so the layout
  // has to take the event over rather than listen beside it.
  eventBus.on('openSignup', () => expect.unreachable())
  const { router } = await open('/en/login')
  for (const [emit, target] of [
    [() => eventBus.emit('openSignup'), '/en/signup-specialist'],
    [() => eventBus.emit('openSignup', true), '/en/signup'],
    [() => eventBus.emit('openLogin'), '/en/login'],
  ] as const) {
    // The layout stays mounted through the loop, so each event starts from the page that the last
    // one opened. The final `openLogin` therefore really has to leave the sign-up.
    emit()
    await flushPromises()
    expect(router.currentRoute.value.path).toBe(target)
  }
})

test('a signed-in user is taken to their own area', async () => {
  const loads = watchPageLoads()
  getLocalStorage().setItem('userRole', 'provider')
  // The router's memory history doesn't touch the window's address. The expected query and hash
  // can only come from here, since the path given to `open` has neither.
  window.history.replaceState(null, '', '/en/login?from=mail#top')
  await open('/en/login', true)
  await vi.waitFor(() => expect(loads).toEqual(['/provider?from=mail#top']))
})

test('after a log-out, the downloaded files are deleted from the phone', async () => {
  // While the user is signed in, the layout must not even look for the folder, or it would delete
  // files that are still in use.
  await open('/en/login', true)
  expect(findFolder).not.toHaveBeenCalled()

  const removeRecursively = vi.fn()
  // Now the folder is found, and so is any directory inside it. Both entries are reduced to the
  // calls that the deletion needs.
  findFolder.mockImplementation((_folder, found) =>
    found({ getDirectory: (_name, _options, success) => success(), removeRecursively }),
  )
  await open('/en/login')
  await vi.waitFor(() => expect(removeRecursively).toHaveBeenCalledOnce())
  const [deleted] = findFolder.mock.lastCall!

  const download = vi.fn()
  vi.stubGlobal(
    'FileTransfer',
    class {
      download = download
    },
  )
  // Saving a file afterwards shows that the deleted folder is the one that downloads are written
  // to. The call isn't awaited, because the stubbed `download` never reports success or failure.
  void saveFile('https://host/report', 'report.pdf')
  await vi.waitFor(() => expect(download.mock.lastCall?.[1]).toBe(`${deleted}report.pdf`))
})

test('a signed-in user is taken home as soon as the back end can be reached again', async () => {
  // Only `setTimeout` is faked, so the test can skip the waits between session checks while
  // everything else runs on real time.
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const loads = watchPageLoads()
  getLocalStorage().setItem('SSOcookie', 'token')
  getLocalStorage().setItem('userRole', 'provider')
  window.history.replaceState(null, '', '/en/login?from=mail#top')
  // The state is neither true nor false here: with the back end out of reach, the stored token
  // can't be confirmed or rejected.
  store.commit('userInfo/updateIsLoggedIn', null)
  answerRequests({ '*': new TypeError('offline') })
  await mountApp(AuthLayout, { store })
  await vi.advanceTimersByTimeAsync(5000)
  expect(loads).toEqual([])

  // Meanwhile the login form has changed the URL's hash.
  window.history.replaceState(null, '', '/en/login?from=mail')
  // From now on the back end confirms the session, so the next check within five seconds has to
  // load the home page. The expected `#top` is no longer in the address by then, so the layout
  // must have remembered it from the start.
  answerRequests({ 'GET /rest/v2/public/islogged': true })
  await vi.advanceTimersByTimeAsync(5000)
  expect(loads).toEqual(['/provider?from=mail#top'])
})

test('the notice about a lost connection goes with the login form', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const dismiss = vi.fn()
  vi.spyOn(notify, 'notice').mockReturnValue(dismiss)
  getLocalStorage().setItem('SSOcookie', 'token')
  answerRequests({ '*': new TypeError('offline') })
  const layout = await mountApp(AuthLayout)
  await vi.advanceTimersByTimeAsync(5000)
  expect(dismiss).not.toHaveBeenCalled()
  layout.unmount()
  // The extra five seconds give a check that was still planned the chance to run, so a second
  // dismissal would be noticed as well.
  await vi.advanceTimersByTimeAsync(5000)
  expect(dismiss).toHaveBeenCalledOnce()
})

test.each([
  [false, 'SSOcookie', true],
  [false, 'userRole', true],
  [false, 'pemix_utm', false],
  // Only a reply from the back end can end a session.
  [new TypeError('offline'), 'userRole', false],
] as const)(
  'when the session check gives %s and storage has "%s", the user is told that the session is over: %s',
  async (session, key, isTold) => {
    getLocalStorage().clear()
    forgetLostSession()
    // The key must be stored last, since `clear` would remove it. It stands for what an earlier
    // visit left behind: a token or a role hints at a session, while `pemix_utm` doesn't.
    getLocalStorage().setItem(key, 'left')
    answerRequests({ 'GET /rest/v2/public/islogged': session })
    const notices = vi.spyOn(notify, 'notice')
    await mountApp(AuthLayout)
    await flushPromises()
    expect(notices).toHaveBeenCalledTimes(isTold ? 1 : 0)
    // Notice and clean-up go together: when the user is told, the key is gone, and otherwise it is
    // untouched. A failed request must therefore not cost anybody their stored role.
    expect(getLocalStorage().getItem(key)).toBe(isTold ? null : 'left')
  },
)

test.each([
  ['a login', () => getLocalStorage().setItem('SSOcookie', 'token')],
  ['Back to a page before the login form', (layout: VueWrapper) => layout.unmount()],
])('%s during the session check isn’t disturbed by its result', async (_, act) => {
  const loads = watchPageLoads()
  getLocalStorage().removeItem('SSOcookie')
  const { reply, arrive } = laterReply()
  answerRequests({ 'GET /rest/v2/public/islogged': reply })
  // The action happens while the reply is still held back. The check then reports a session, but
  // its question is out of date, so no page may be loaded.
  act(await mountApp(AuthLayout))
  arrive(true)
  await flushPromises()
  expect(loads).toEqual([])
})

test('a user who has logged in in another tab is taken home, and stays signed in', async () => {
  const loads = watchPageLoads()
  getLocalStorage().setItem('SSOcookie', 'token')
  // Store and storage disagree on purpose: this tab still believes that nobody is signed in, while
  // the other tab has stored a token. The back end's reply decides, and the token must survive.
  store.commit('userInfo/updateIsLoggedIn', false)
  answerRequests({ 'GET /rest/v2/public/islogged': true })
  await mountApp(AuthLayout, { store })
  await flushPromises()
  expect(loads).toHaveLength(1)
  expect(getLocalStorage().getItem('SSOcookie')).toBe('token')
})

test('a user who returns to the login form with the Back button after the login is taken home', async () => {
  const loads = watchPageLoads()
  store.commit('userInfo/updateIsLoggedIn', false)
  await mountApp(AuthLayout, { store })
  await flushPromises()
  // The login happens after the layout has finished its first check, so only the `reload` event
  // can make it look again. No role is stored, hence the pattern accepts either area, but just one
  // page load.
  store.commit('userInfo/updateIsLoggedIn', true)
  eventBus.emit('reload')
  await flushPromises()
  expect(loads).toEqual([expect.stringMatching(/^\/(customer|provider)/)])
})
