/*
 * Dispatches `backbutton` events on the document and checks whether they lead to the home page,
 * out of the app or nowhere. The handler is installed once, with a fake router and with spies for
 * navigation and for closing the app. Each test clears the spies and sets the route's name before
 * it presses the button. The store is shared too, so the test that puts an unsent message into it
 * comes last.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import type { Router } from 'vue-router'
import { useTexts } from '../../../tests/support/core'
import { askConfirmation } from '@/core/notices/confirmation'
import { setStore } from '@/core/sharedInstances'
import { createStore } from '@/store'
import type { UnsentMessage } from '@/types/chatMessage'
import { installBackButton } from './backButton'

vi.mock('@/core/notices/loadingOverlay', () => ({ loadingOverlay: { hide: vi.fn() } }))
// Without a factory, Vitest replaces the module's functions with mocks that return undefined, so a
// confirmation counts as refused unless a test prepares an answer.
vi.mock('@/core/notices/confirmation')

const store = createStore()
setStore(store)
useTexts()

const pemixRoute = vi.fn()
const exitApp = vi.fn()
const currentRoute = { value: { name: '' } }
// The handler reads `currentRoute.value` at every press. The tests can therefore replace the
// value, but must keep the object itself.
installBackButton({ currentRoute } as Router, pemixRoute)
Object.assign(navigator, { app: { exitApp } })

it.each([
  ['scaleList', 'goes home'],
  ['scaleResult', 'goes home'],
  ['appointmentCalendar', 'goes home'],
  ['prov-appointmentList', 'goes home'],
  ['index', 'leaves the app'],
  ['prov-index', 'leaves the app'],
  ['chat-page', 'stays'],
])('the Back button on "%s" %s', (name, outcome) => {
  vi.clearAllMocks()
  currentRoute.value = { name }
  // In an event that isn't cancelable, `preventDefault` has no effect, and `defaultPrevented`
  // would stay false.
  const event = new Event('backbutton', { cancelable: true })
  document.dispatchEvent(event)

  expect(event.defaultPrevented).toBe(true)
  expect(pemixRoute.mock.calls).toEqual(outcome === 'goes home' ? [[{ name: 'index' }]] : [])
  expect(exitApp).toHaveBeenCalledTimes(outcome === 'leaves the app' ? 1 : 0)
})

it.each([
  ['index', 'dialog', 'q-dialog'],
  ['scaleList', 'dialog', 'q-dialog'],
  ['index', 'menu', 'page-scroll-locked'],
])('the Back button stays on "%s" while a %s is open', (name, _, className) => {
  vi.clearAllMocks()
  currentRoute.value = { name }
  const cover = document.body.appendChild(Object.assign(document.createElement('div'), { className }))
  document.dispatchEvent(new Event('backbutton'))
  // The handler looks for the cover during the dispatch, so it can go right afterwards. Removed
  // before the assertion, it can't cover the next case if this one fails.
  cover.remove()

  expect([pemixRoute.mock.calls, exitApp.mock.calls]).toEqual([[], []])
})

it('while a message is being sent, the Back button leaves the app only when the user agrees', async () => {
  vi.clearAllMocks()
  currentRoute.value = { name: 'index' }
  store.commit('messages/keepUnsent', { key: 'a' } as UnsentMessage)
  // The refusal comes first: the spies aren't cleared between the rounds, so the count goes from 0
  // to 1.
  for (const isSure of [false, true]) {
    vi.mocked(askConfirmation).mockResolvedValueOnce(isSure)
    document.dispatchEvent(new Event('backbutton'))
    await flushPromises()
    expect(exitApp).toHaveBeenCalledTimes(isSure ? 1 : 0)
  }

  // A message that couldn't be sent stays on the phone until the next start, but not its file.
  for (const file of [new File([], 'a.txt'), undefined]) {
    store.commit('messages/keepUnsent', { key: 'a', isGivenUp: true, file } as UnsentMessage)
    document.dispatchEvent(new Event('backbutton'))
    await flushPromises()
    // The count continues from 1. With the file, no agreement is prepared and it stays at 1.
    // Without the file, the app closes unasked and it rises to 2.
    expect(exitApp).toHaveBeenCalledTimes(file ? 1 : 2)
  }
})
