/*
 * Checks what an open page does when the login in localStorage changes under it. Each test
 * prepares a state, lets `happen` trigger a moment, and then looks at the requests with their
 * tokens, the page loads and whether the page is hidden. The listeners are registered once for the
 * whole file, so `beforeEach` restores the page, the store and the token between tests.
 */
import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it } from 'vitest'
import { useTexts, watchPageLoads } from '../../tests/support/core'
import { answerRequests, type Asked } from '../../tests/support/replies'
import { keepSession } from '@/core/personalData'
import { sendApiRequest } from '@/core/requests/request'
import { setStore, type SharedStore } from '@/core/sharedInstances'
import { watchSession } from './watchSession'

const details = 'GET /rest/v2/user/details/'
const save = 'POST /rest/save'

const moments = {
  'a request': () => void sendApiRequest({ path: '/save', suppressNotifyErrors: true }).catch(() => {}),
  'a storage event from another tab': () => window.dispatchEvent(new Event('storage')),
  Back() {
    // Leaves the page and comes back. The listeners react only if `persisted` is true, and a plain
    // Event doesn't have this property, so it is added.
    for (const name of ['pagehide', 'pageshow'])
      window.dispatchEvent(Object.assign(new Event(name), { persisted: true }))
  },
}

let loads: string[]
watchSession()

beforeEach(() => {
  window.history.replaceState(null, '', '/customer/journal')
  // Removes the opacity by which an earlier test may have left the page hidden.
  document.documentElement.removeAttribute('style')
  loads = watchPageLoads()
  useTexts()
  setStore({ state: { userInfo: { userUuid: 'her' } } } as SharedStore)
  keepSession('first')
  sessionStorage.setItem('respondentIds', '["r1"]')
})

const isHidden = () => document.documentElement.style.opacity === '0'
const sentAs = (asked: Asked[]) => asked.map(({ request, headers }) => [request, headers.get('SSOcookie')])

async function happen(moment: keyof typeof moments, replies: Record<string, unknown>) {
  const asked = answerRequests({ [save]: true, ...replies })
  moments[moment]()
  await flushPromises()
  return asked
}

it.each(Object.keys(moments) as (keyof typeof moments)[])(
  'on %s, the page goes on with the new session of the same user',
  async (moment) => {
    localStorage.setItem('SSOcookie', 'second')
    const asked = await happen(moment, { [details]: { uuid: 'her' } })
    // The new token is first used to ask whose it is. The answer "her" equals the `userUuid` in
    // the store, so the next request goes out with "second" and without another check.
    expect(sentAs(asked)[0]).toEqual([details, 'second'])
    expect(sentAs(await happen('a request', {}))).toEqual([[save, 'second']])
    expect([loads, isHidden()]).toEqual([[], false])
  },
)

it("keeps a visitor's page open when somebody logs in in another tab", async () => {
  // A visitor has no `userUuid`, so the page shows nobody's data that a login could expose.
  setStore({ state: { userInfo: { userUuid: '', isLoggedIn: false } } } as SharedStore)
  localStorage.setItem('SSOcookie', 'second')
  await happen('a storage event from another tab', { [details]: { uuid: 'her' } })
  expect([loads, isHidden()]).toEqual([[], false])
})

it('keeps the session in which a video call began', async () => {
  window.history.replaceState(null, '', '/customer-videoconference?idApp=1')
  localStorage.setItem('SSOcookie', 'second')
  // On this path the request keeps the token "first", although localStorage already holds
  // "second", and nobody's details are asked for.
  expect(sentAs(await happen('a request', {}))).toEqual([[save, 'first']])
})

it.each([
  ['a log-out', () => localStorage.clear()],
  ['a login by an unknown user', () => localStorage.setItem('SSOcookie', 'second')],
])('after %s in another tab, the Back button shows nothing of the old page', async (_, happenElsewhere) => {
  happenElsewhere()
  // After the login the check fails, so it stays unknown whose session it is. That counts like a
  // lost one: the page stays hidden and is replaced.
  await happen('Back', { [details]: new TypeError('offline') })
  expect([loads, isHidden()]).toEqual([['/'], true])
  expect(sessionStorage.getItem('respondentIds')).toBeNull()
})

// This test must come last, because the page never sends a request again.
it('reloads instead of sending a request once somebody else is signed in', async () => {
  localStorage.setItem('SSOcookie', 'second')
  // This entry belongs to the user who has just signed in. It must survive when the data of the
  // previous user is removed.
  localStorage.setItem('placedOrders', 'his')
  expect(sentAs(await happen('a request', { [details]: { uuid: 'him' } }))).toEqual([[details, 'second']])
  expect([loads, isHidden()]).toEqual([['/'], true])
  expect(sessionStorage.getItem('respondentIds')).toBeNull()
  expect(localStorage.getItem('placedOrders')).toBe('his')
  expect(await happen('a request', {})).toEqual([])
})
