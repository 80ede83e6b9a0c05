import { expect, it, vi } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { showNativeDialog } from '@/core/notices/nativeDialogs'
import { exitApp } from '@/plugins/device'
import { watchConnectivity } from './connectivity'

vi.mock('@/core/notices/nativeDialogs', () => ({ showNativeDialog: vi.fn() }))
vi.mock('@/plugins/device', () => ({ exitApp: vi.fn() }))

useTexts()
watchConnectivity()

it.each([
  ['closes the app over a list', '<ul></ul>', false, 1],
  ['leaves a questionnaire open', '<div class="wizard-page"></div>', false, 0],
  ['leaves the app open for an unsent message', '<ul></ul>', true, 0],
])('without a network, the alert %s', (_, screen, isSending, times) => {
  vi.clearAllMocks()
  if (isSending) sessionStorage.setItem('unsentMessages', '[…]')
  document.body.innerHTML = screen
  document.dispatchEvent(new Event('offline'))
  const [{ onDismiss }] = vi.mocked(showNativeDialog).mock.calls[0]! as [{ onDismiss: () => void }]
  onDismiss()
  expect(exitApp).toHaveBeenCalledTimes(times)
})
