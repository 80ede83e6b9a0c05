import { beforeEach, expect, it } from 'vitest'
import { useTexts, watchPageLoads } from '../../tests/support/core'
import { answerRequests } from '../../tests/support/replies'
import { forgetLostSession, keepSession } from './personalData'
import { sendApiRequest } from './requests/request'

const begun = ['automatedMatchingState', 'respondentIds']
const stored = () => [...Object.keys(localStorage), ...Object.keys(sessionStorage)].sort()

beforeEach(() => {
  localStorage.clear()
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
  ['a start without the session', ['SSOcookie', 'role'], forgetLostSession, []],
  ['a start without the session of a cookie', ['userRole'], forgetLostSession, []],
  ["a visitor's start", [], forgetLostSession, begun],
  ['"Please relog"', ['SSOcookie'], relog, ['SSOcookie']],
  ['"Please relog" to a visitor', [], relog, begun],
  ['an outage', ['SSOcookie'], () => ask(new TypeError('offline')), ['SSOcookie', ...begun]],
  ['another session', ['SSOcookie'], () => keepSession('other'), ['SSOcookie']],
  ['the same session again', ['SSOcookie'], () => keepSession('held'), ['SSOcookie', ...begun]],
])('what %s leaves on the phone', async (_, held, happen, left) => {
  for (const key of held) localStorage.setItem(key, 'held')
  await happen()
  expect(stored()).toEqual(left)
})

it('leaves the session alone that another tab has stored while this one heard that its own is over', async () => {
  localStorage.setItem('SSOcookie', 'held')
  await ask(true)
  localStorage.setItem('SSOcookie', 'newer')
  expect(forgetLostSession()).toBe(false)
  expect(localStorage.getItem('SSOcookie')).toBe('newer')
})

it('forgets what a screen stored between the loss of the session and the next start', async () => {
  localStorage.setItem('SSOcookie', 'held')
  await relog()
  localStorage.setItem('automatedMatchingState', '{}')
  forgetLostSession()
  expect(stored()).toEqual([])
})
