/*
 * Each case puts one personal entry into local and one into session storage, lets a session event
 * happen, and compares the names of the remaining keys. The event is a direct call to
 * `personalData` or a request with a prepared reply.
 */
import { beforeEach, expect, it } from 'vitest'
import { useTexts, watchPageLoads } from '../../tests/support/core'
import { answerRequests } from '../../tests/support/replies'
import { forgetLostSession, keepSession } from './personalData'
import { sendApiRequest } from './requests/request'

const begun = ['automatedMatchingState', 'respondentIds']
/**
 * The default sort puts capitals first, so "SSOcookie" precedes "automatedMatchingState" in the
 * expected lists.
 */
const stored = () => [...Object.keys(localStorage), ...Object.keys(sessionStorage)].sort()

beforeEach(() => {
  localStorage.clear()
  // Local storage is empty here, so this removes nothing. It sets the module's own token to null,
  // which would otherwise carry over from the previous test.
  forgetLostSession()
  localStorage.setItem('automatedMatchingState', '{}')
  sessionStorage.setItem('respondentIds', '["r1"]')
  useTexts()
  watchPageLoads()
})

async function ask(reply: unknown) {
  answerRequests({ '*': reply })
  await sendApiRequest({ path: '/anything', suppressNotifyErrors: true }).catch(() => {})
}
const relog = () => ask(new Response('Please relog !', { status: 403 }))

it.each<[string, string[], () => unknown, string[]]>([
  ['a start of the app after the session has ended', ['SSOcookie', 'role'], forgetLostSession, []],
  ['a start after a session without a stored token has ended', ['userRole'], forgetLostSession, []],
  ["a visitor's start", [], forgetLostSession, begun],
  ['the reply "Please relog"', ['SSOcookie'], relog, ['SSOcookie']],
  ['the reply "Please relog" to a visitor', [], relog, begun],
  [
    'a request without a connection',
    ['SSOcookie'],
    () => ask(new TypeError('offline')),
    ['SSOcookie', ...begun],
  ],
  ['a login with another session', ['SSOcookie'], () => keepSession('other'), ['SSOcookie']],
  ['a login with the same session', ['SSOcookie'], () => keepSession('held'), ['SSOcookie', ...begun]],
])(
  'removes stored personal data if a session has ended or changed, and keeps it otherwise: %s',
  async (_, held, happen, left) => {
    for (const key of held) localStorage.setItem(key, 'held')
    await happen()
    expect(stored()).toEqual(left)
  },
)

it('keeps the newer session of another tab when the session of this page has ended', async () => {
  localStorage.setItem('SSOcookie', 'held')
  // The request makes the page adopt "held" as its own token. Without it, `forgetLostSession`
  // would take "newer" for the page's own and remove it.
  await ask(true)
  localStorage.setItem('SSOcookie', 'newer')
  expect(forgetLostSession()).toBe(false)
  expect(localStorage.getItem('SSOcookie')).toBe('newer')
})

it('at the next start, removes data that a screen has stored after the end of the session', async () => {
  localStorage.setItem('SSOcookie', 'held')
  await relog()
  // "SSOcookie" is still stored after `relog`, which marks this entry as a signed-in user's at the
  // next start.
  localStorage.setItem('automatedMatchingState', '{}')
  forgetLostSession()
  expect(stored()).toEqual([])
})
