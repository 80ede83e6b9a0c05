/*
 * Checks how the app reacts to messages from a page in the in-app browser, and which addresses it
 * refuses. A stubbed `cordova` hands out a fake browser, and the test calls the listener
 * registered on it directly, as if the page had sent a message.
 */
import { expect, it, vi } from 'vitest'
import { notify } from '@/core/notices/notify'
import { useTexts } from '../../../tests/support/core'
import { openInAppBrowser } from './inAppBrowser'

it('lets a page in the in-app browser close itself and show a notice', () => {
  useTexts({ done: 'Your account is active' })
  const browser = { addEventListener: vi.fn(), close: vi.fn() }
  const open = vi.fn(() => browser)
  vi.stubGlobal('cordova', { InAppBrowser: { open } })
  vi.spyOn(notify, 'success').mockReturnValue(() => {})
  vi.spyOn(notify, 'info').mockReturnValue(() => {})

  openInAppBrowser('https://my.orvia.example/rest/activateAccount/7')
  const [, tell] = browser.addEventListener.mock.lastCall!
  tell({ data: { translationKey: 'done', type: 'success' } })
  expect(notify.success).toHaveBeenCalledWith(expect.objectContaining({ text: 'Your account is active' }))
  expect(browser.close).not.toHaveBeenCalled()

  // One message can do both: `canClose` closes the browser, and the translation key still shows a
  // notice. `notify` has `toString` by inheritance only, so `Object.hasOwn` rejects it and the
  // kind falls back to `info`.
  tell({ data: { name: 'canClose', translationKey: 'done', type: 'toString' } })
  expect(notify.info).toHaveBeenCalled()
  expect(browser.close).toHaveBeenCalled()
})

it.each(['javascript:alert(1)', 'file:///etc/hosts', 'market://details'])('never opens %s', (address) => {
  const open = vi.fn()
  vi.stubGlobal('cordova', { InAppBrowser: { open } })
  openInAppBrowser(address)
  expect(open).not.toHaveBeenCalled()
})
