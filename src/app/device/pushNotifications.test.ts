/*
 * Checks where a tap on a push notification leads, depending on its tag, its data and the stored
 * role, and that the tap leaves a visitor's storage alone. A target either loads a page or asks
 * the router for a screen, so the table test gathers both kinds in one array.
 */
import { expect, it, vi } from 'vitest'
import { forgetLostSession } from '@/core/personalData'
import { setStore, type SharedStore } from '@/core/sharedInstances'
import { getLocalStorage } from '@/core/storage'
import { watchPageLoads } from '../../../tests/support/core'
import { handlePushOpened } from './pushNotifications'

vi.mock('@/plugins/splashScreen', () => ({ splashScreen: { show: vi.fn() } }))

it.each([
  ['customer', { tag: 'APP_REMINDER', beforeStartMinutes: '6', appUuid: 'a' }, '/customer'],
  [
    'customer',
    { tag: 'APP_REMINDER', beforeStartMinutes: 5, appUuid: 'a&b' },
    '/customer-videoconference?idApp=a%26b',
  ],
  ['provider', { tag: 'APP_STATUS_CHANGED.READY', appUuid: 'a' }, '/provider-videoconference?idApp=a'],
  ['customer', { tag: 'APP_STATUS_CHANGED.BOOKED' }, { name: 'appointments' }],
  ['provider', { tag: 'APP_STATUS_CHANGED.CLOSED' }, { name: 'prov-appointments' }],
  ['provider', { tag: 'NEW_MESSAGE_RECEIVED', id: 7 }, { name: 'prov-chat-page', params: { partnerId: 7 } }],
  ['customer', { tag: 'PROACTIVE_SEARCH' }, { name: 'index' }],
  ['customer', { tag: 'toString' }, undefined],
])('takes a %s who taps the notice %o to %o', (role, additionalData, expected) => {
  // The role comes from storage but the sign-in state from the store, so both must be set before
  // the tap.
  getLocalStorage().setItem('userRole', role)
  setStore({ state: { userInfo: { isLoggedIn: true } } } as unknown as SharedStore)
  const ends: unknown[] = watchPageLoads()
  handlePushOpened({ additionalData }, (request) => void ends.push(request))
  expect(ends).toEqual(expected ? [expected] : [])
})

it("keeps a visitor's stored answers when a reminder is tapped", () => {
  localStorage.clear()
  localStorage.setItem('automatedMatchingState', '{}')
  watchPageLoads()
  // With 60 minutes left, which is more than 5, the tap loads the home page. If that stored a
  // role, the visitor would look like a user whose session was lost, and `forgetLostSession` could
  // then discard the answers.
  handlePushOpened({ additionalData: { tag: 'APP_REMINDER', beforeStartMinutes: '60' } }, () => {})
  forgetLostSession()
  expect(localStorage.getItem('automatedMatchingState')).toBe('{}')
})
