/*
 * Checks whether the app closes when the user dismisses the offline alert without a connection.
 * The watcher is installed once. Each case then builds a screen, types into its fields, goes
 * offline and dismisses the mocked dialog by hand. The store keeps its unsent message from then
 * on, so the case that adds one has to be the last.
 */
import { expect, it, vi } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { showNativeDialog } from '@/core/notices/nativeDialogs'
import { setStore } from '@/core/sharedInstances'
import { exitApp } from '@/plugins/device'
import { createStore } from '@/store'
import type { UnsentMessage } from '@/types/chatMessage'
import { watchConnectivity } from './connectivity'

vi.mock('@/core/notices/nativeDialogs', () => ({ showNativeDialog: vi.fn() }))
vi.mock('@/plugins/device', () => ({ exitApp: vi.fn() }))

const store = createStore()
setStore(store)
useTexts()
watchConnectivity()

it.each([
  ['closes the app while a list is open', '<ul></ul><div class="q-dialog"><input></div>', false, 1],
  ['leaves a half-written page open', '<input><div class="q-dialog"><input></div>', false, 0],
  ['leaves a questionnaire open', '<div class="wizard-page"></div>', false, 0],
  ['leaves the app open while a message is unsent', '<ul></ul>', true, 0],
])('the offline alert %s', (_, screen, isSending, times) => {
  vi.clearAllMocks()
  if (isSending) store.commit('messages/keepUnsent', { key: 'a' } as UnsentMessage)
  // This also removes the fields of the case before. Typing only counts while its element is in
  // the document, so nothing carries over.
  document.body.innerHTML = screen
  // The user types in each field, last in a dialog that she closes.
  for (const field of document.querySelectorAll('input'))
    field.dispatchEvent(new Event('input', { bubbles: true }))
  // In the first case, the only typing was in this dialog, so the app may close. In the second,
  // the field outside it remains and keeps the app open.
  document.querySelector('.q-dialog')?.remove()
  document.dispatchEvent(new Event('offline'))
  const [{ onDismiss }] = vi.mocked(showNativeDialog).mock.calls[0]! as [{ onDismiss: () => void }]
  onDismiss()
  expect(exitApp).toHaveBeenCalledTimes(times)
})
