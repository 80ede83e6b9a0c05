/*
 * Checks which part of the app opens for a given URL, session and stored role. The two possible
 * openings are replaced by spies, and `startAt` turns the outcome into one string that each row of
 * the table can name.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { setI18n, setStore } from '@/core/sharedInstances'
import { createAppI18n } from '@/i18n'
import { createStore } from '@/store'
import { watchPageLoads } from '../../tests/support/core'
import { answerRequests } from '../../tests/support/replies'
import { createShellApp } from './createShellApp'
import { showSignIn } from './showSignIn'
import { start } from './start'

// Vitest moves these mocks above the imports, so `start` already gets the replacements.
vi.mock('./createShellApp', () => ({ createShellApp: vi.fn((_parts, _i18n, user) => user) }))
vi.mock('./loggedInApp', () => ({ default: {} }))
vi.mock('./showSignIn', () => ({ showSignIn: vi.fn() }))
// Creates a new store on each call, so that no state passes from one case to the next.
vi.mock('./services', () => ({ openStore: () => setStore(createStore()) }))

const offline = new TypeError('offline')
const client = '{"isCustomer":true}'
const details = { id: 1, uuid: 'u', fullName: 'Maya', firstName: 'Maya', userPhoto: '', language: 'EN' }

const lost: unknown[] = [offline]
/**
 * Fails the first time it is called and reports a valid session afterwards: `pop` returns the
 * error once, then undefined, which becomes true.
 */
const lostOnce = () => lost.pop() ?? true

beforeEach(() => {
  localStorage.clear()
  // The token is there in every case, so the cases differ only in path, session and role.
  localStorage.setItem('SSOcookie', 'token')
  sessionStorage.setItem('drafts', 'Hello')
  vi.clearAllMocks()
})

async function startAt(path: string, { session, role }: { session: unknown; role?: string }) {
  window.history.replaceState(null, '', path)
  // Without a role the key stays absent, which is a different case from the stored text "null".
  if (role) localStorage.setItem('role', role)
  const loads = watchPageLoads()
  answerRequests({
    'GET /rest/v2/public/islogged': session,
    'GET /rest/v2/user/details/': details,
    'GET /Auth/user/roles': {},
  })
  const { i18n } = createAppI18n()
  setI18n(i18n.global)
  await start(i18n)
  // A page load counts only if neither the app nor the sign-in has opened.
  if (vi.mocked(createShellApp).mock.calls.length)
    return `the app at ${location.pathname}${location.search}${location.hash}`
  return vi.mocked(showSignIn).mock.calls.length ? 'sign-in' : loads.join()
}

// The stored text "null" still opens the clients' area, but a missing or unreadable role leads to
// the sign-in. Without a usable session, a path inside an area loads "/", while "/en" shows the
// sign-in directly.
it.each([
  { path: '/', session: true, role: '{"isAdmin":true}', leadsTo: 'the app at /provider' },
  { path: '/en/login?x=1#y', session: true, role: client, leadsTo: 'the app at /customer?x=1#y' },
  { path: '/', session: true, role: 'null', leadsTo: 'the app at /customer' },
  { path: '/', session: true, leadsTo: 'sign-in' },
  { path: '/', session: true, role: 'no JSON', leadsTo: 'sign-in' },
  {
    path: '/customer/appointments',
    session: true,
    role: client,
    leadsTo: 'the app at /customer/appointments',
  },
  { path: '/customer/appointments', session: false, role: client, leadsTo: '/' },
  { path: '/en', session: false, role: client, leadsTo: 'sign-in' },
  {
    path: '/customer/booking/voucher/V?rediFrom=stripe',
    session: lostOnce,
    role: client,
    leadsTo: 'the app at /customer/booking/voucher/V?rediFrom=stripe',
  },
  { path: '/provider', session: offline, role: client, leadsTo: '/' },
  { path: '/en', session: offline, role: client, leadsTo: 'sign-in' },
])('at $path with session $session and role $role opens $leadsTo', async ({ path, leadsTo, ...given }) => {
  expect(await startAt(path, given)).toBe(leadsTo)
  // Drafts are deleted only if the session has ended, not if the back end can't be reached.
  expect(!!sessionStorage.getItem('drafts')).toBe(given.session !== false)
})
