import type { VueWrapper } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { useLocalBackend } from '../../../tests/support/backend'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests } from '../../../tests/support/replies'
import SendAppDownloadLink from './SendAppDownloadLink.vue'

const backend = useLocalBackend()
const widget = { tick: () => {}, expire: () => {} }

beforeEach(() => {
  let token = ''
  window.grecaptcha = {
    ready: (run) => run(),
    render(_, { callback, 'expired-callback': onExpired }) {
      widget.tick = () => {
        token = crypto.randomUUID()
        callback()
      }
      widget.expire = () => onExpired!()
      return 0
    },
    execute: () => {},
    getResponse: () => token,
    reset: () => (token = ''),
  }
})
afterEach(() => {
  delete window.grecaptcha
  document.cookie = 'sentAppDownloadLinks=; path=/; max-age=0'
})

const go = (block: VueWrapper) => block.get<HTMLButtonElement>('button[type=submit]')

it('needs a captcha, lets the user correct a refused number, and hides the form once the link is sent', async () => {
  const block = await mountApp(SendAppDownloadLink)
  await block.get<HTMLInputElement>('input[type=tel]').setValue('0700 000 000')
  expect(go(block).element.disabled).toBe(true)
  widget.tick()
  await vi.waitFor(() => expect(go(block).element.disabled).toBe(false))

  await go(block).trigger('submit')
  await vi.waitFor(() => expect(block.find('.q-spinner').exists()).toBe(false))
  expect(block.get<HTMLInputElement>('input[type=tel]').element.value).toBe('0700 000 000')

  await block.get<HTMLInputElement>('input[type=tel]').setValue('0721 555 010')
  await go(block).trigger('submit')
  await vi.waitFor(() => expect(block.text()).toContain('Message sent successfully!'))
  expect(backend.state.outbox).toMatchObject([{ kind: 'sms', to: '0721 555 010 (GB)' }])

  const later = await mountApp(SendAppDownloadLink)
  expect(later.text()).toContain('Message sent successfully!')
})

const usedUp = Response.json({ translationKey: 'public.login.alertCompleteRecaptcha' }, { status: 400 })
it.each([
  ['has expired', () => widget.expire()],
  ['was used up by an earlier request', (block: VueWrapper) => go(block).trigger('submit')],
])('disables the button when the passed captcha %s', async (_, end) => {
  answerRequests({ '*': usedUp })
  const block = await mountApp(SendAppDownloadLink)
  await block.get<HTMLInputElement>('input[type=tel]').setValue('0721 555 010')
  widget.tick()
  await vi.waitFor(() => expect(go(block).element.disabled).toBe(false))
  await end(block)
  await vi.waitFor(() => expect(go(block).element.disabled).toBe(true))
  expect(block.find('.q-spinner').exists()).toBe(false)
})

it('says that the captcha failed to load, and loads it again on "Retry"', async () => {
  const service = window.grecaptcha
  delete window.grecaptcha
  vi.spyOn(document.head, 'append').mockImplementation((script) =>
    (script as HTMLScriptElement).onerror!(new Event('error')),
  )
  const block = await mountApp(SendAppDownloadLink)
  await block.get<HTMLInputElement>('input[type=tel]').setValue('0721 555 010')
  await vi.waitFor(() => expect(block.get('[role=alert]').text()).toContain('Retry'))
  window.grecaptcha = service
  await block.get('[role=alert] button').trigger('click')
  await vi.waitFor(() => expect(block.find('[role=alert]').exists()).toBe(false))
})
