import { beforeEach, expect, it, vi } from 'vitest'
import { setStore } from '@/core/sharedInstances'
import { createStore } from '@/store'
import { watchPageLoads } from '../../tests/support/core'
import { answerRequests } from '../../tests/support/replies'
import { showSignIn } from './showSignIn'
import { start } from './start'
import { createTranslator } from './translator'

vi.mock('./showSignIn', () => ({ showSignIn: vi.fn() }))
vi.mock('./services', () => ({ openStore: () => setStore(createStore()) }))

const offline = new TypeError('offline')
const client = '{"isCustomer":true}'
const details = { id: 1, uuid: 'u', fullName: 'Maya', firstName: 'Maya', userPhoto: '', language: 'EN' }

beforeEach(() => {
  localStorage.clear()
  localStorage.setItem('SSOcookie', 'token')
  vi.mocked(showSignIn).mockClear()
})

async function startAt(path: string, { session, role }: { session: unknown; role?: string }) {
  window.history.replaceState(null, '', path)
  if (role) localStorage.setItem('role', role)
  const loads = watchPageLoads()
  const openArea = vi.fn()
  answerRequests({
    'GET /rest/v2/public/islogged': session,
    'GET /rest/v2/user/details/': details,
    'GET /Auth/user/roles': {},
  })
  await start(createTranslator(), openArea)
  if (openArea.mock.calls.length) return 'area'
  return vi.mocked(showSignIn).mock.calls.length ? 'sign-in' : loads.join()
}

it.each([
  { path: '/', session: true, role: '{"isAdmin":true}', leadsTo: '/provider' },
  { path: '/en/login', session: true, role: client, leadsTo: '/customer' },
  { path: '/', session: true, leadsTo: 'sign-in' },
  { path: '/', session: true, role: 'no JSON', leadsTo: 'sign-in' },
  { path: '/customer/appointments', session: true, role: client, leadsTo: 'area' },
  { path: '/customer/appointments', session: false, role: client, leadsTo: '/' },
  { path: '/en', session: false, role: client, leadsTo: 'sign-in' },
  { path: '/provider', session: offline, role: client, leadsTo: '/' },
  { path: '/en', session: offline, role: client, leadsTo: 'sign-in' },
])('at $path with session $session and role $role opens $leadsTo', async ({ path, leadsTo, ...given }) => {
  expect(await startAt(path, given)).toBe(leadsTo)
  // Only the back end's own word ends a session.
  expect(localStorage.getItem('SSOcookie')).toBe(given.session === false ? null : 'token')
})

it('goes home by itself once the back end answers again', async () => {
  vi.useFakeTimers()
  await startAt('/en', { session: offline, role: client })
  const loads = watchPageLoads()
  await vi.advanceTimersByTimeAsync(5000)
  expect(loads).toEqual([])

  answerRequests({ 'GET /rest/v2/public/islogged': true })
  await vi.advanceTimersByTimeAsync(5000)
  expect(loads).toEqual(['/customer'])
  vi.useRealTimers()
})
