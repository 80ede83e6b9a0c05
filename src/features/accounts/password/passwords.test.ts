/*
 * Tests the form that asks for a recovery e-mail and the form that sets a new password with the
 * mailed token. `submit` drives both, as each has a single input. The recovery tests and the
 * console test use canned replies, while the successful reset runs against the local back end,
 * whose account state shows whether the password has really changed.
 */
import { flushPromises, type VueWrapper } from '@vue/test-utils'
import { expect, it, test, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { notify } from '@/core/notices/notify'
import { useLocalBackend } from '../../../../tests/support/backend'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import RecoverForm from './RecoverForm.vue'
import ResetForm from './ResetForm.vue'

vi.mock('@/plugins/captcha', () => ({ useCaptcha: () => ({ solve: async () => 'token' }) }))

const { state } = useLocalBackend()
const noop = () => {}

async function submit(form: VueWrapper, value: string) {
  await form.get('input').setValue(value)
  await form.get('form').trigger('submit')
  await flushPromises()
}

test('the recovery e-mail can be sent again after 30 seconds, which restarts the countdown', async () => {
  // Only the interval and the clock are faked. Other timers run as usual, so `flushPromises` needs
  // no help from the test.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] })
  const asked = answerRequests({ '*': 'sent' })
  const form = await mountApp(RecoverForm)
  await submit(form, 'maya@example.com')
  expect(asked.map(({ body }) => body)).toEqual([{ email: 'maya@example.com', recaptcha: 'token' }])

  const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)
  expect(form.text()).toContain('Resend in 00:30')
  // While the user reads mail in another app, the phone runs none of this page's timers.
  vi.setSystemTime(Date.now() + 28_000)
  // The clock has jumped 28 seconds without a tick, and this second makes 29, so 30 - 29 = 1 is
  // left. A countdown that merely counted its ticks would still show 29.
  await pass(1)
  expect(form.text()).toContain('Resend in 00:01')
  await pass(1)
  await form.get('button').trigger('click')
  await flushPromises()
  expect(asked).toHaveLength(2)
  await pass(1)
  // The second request has started a new countdown from 30, of which one second has passed.
  expect(form.text()).toContain('Resend in 00:29')
})

it.each([
  ['an invalid e-mail address', 'maya@', 'sent', 'Email address is not valid'],
  ['an empty reply', 'maya@example.com', () => new Response(''), 'Server error. Please try again!'],
  ['no reply', 'maya@example.com', new TypeError('offline'), 'Server error. Please try again!'],
])('says that no e-mail was sent after %s, until the next attempt', async (_, address, reply, title) => {
  const dismiss = vi.fn()
  const error = vi.spyOn(notify, 'error').mockReturnValue(dismiss)
  answerRequests({ '*': reply })
  const form = await mountApp(RecoverForm)
  await submit(form, address)
  expect(error).toHaveBeenCalledExactlyOnceWith({ title })
  expect(form.find('form').exists()).toBe(true)
  expect(dismiss).not.toHaveBeenCalled()
  // The second attempt fails in the same way, but it must first remove the notice of the first
  // one.
  await submit(form, address)
  expect(dismiss).toHaveBeenCalledOnce()
})

async function openReset(token: string) {
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [
      { path: '/reset', component: ResetForm },
      { path: '/:page(.*)*', name: 'recover', redirect: '/reset' },
    ],
  })
  // Passing the token as a query object lets the router encode it, as a correct link would.
  await router.push({ path: '/reset', query: { token } })
  return mountApp(ResetForm, { router })
}

test('sets a new password once it meets the rules, even if the token has special characters', async () => {
  const dismiss = vi.fn()
  const notice = vi.spyOn(notify, 'notice').mockReturnValue(dismiss)
  const account = state.accounts[0]!
  const oldPassword = account.password
  // Put into a path as it is, the slash would add a segment and the question mark would start a
  // query, so the token would arrive cut off.
  account.resetToken = 'a/b?c'
  const form = await openReset(account.resetToken)

  // In turn: nothing, 7 characters, no capital, no capital from A to Z (Ș doesn't count as one),
  // and 3 + 48 = 51 characters, one more than allowed.
  for (const refused of ['', 'Short-1', 'no-capitals-1', 'Ștefănescu-7', `Aa1${'x'.repeat(48)}`]) {
    await submit(form, refused)
  }
  expect(notice).toHaveBeenCalledTimes(5)
  expect(account.password).toBe(oldPassword)

  // Exactly 8 characters, the shortest length that the rules accept.
  await submit(form, 'My-lake9')
  await vi.waitFor(() => expect(form.text()).toContain('Password reset'))
  expect(account.password).toBe('My-lake9')
  expect(dismiss).toHaveBeenCalledTimes(5)
})

test('doesn’t write a refused password to the console', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue()
  vi.spyOn(notify, 'notice').mockReturnValue(noop)
  answerRequests({ '*': () => Response.json({ errorCode: -16 }, { status: 404 }) })
  await submit(await openReset('old'), 'Quiet-lake-9')
  // The exact arguments matter: only the status and the error code are logged, and not the
  // request, whose body is the password.
  expect(log).toHaveBeenCalledExactlyOnceWith('A request failed', { status: 404, errorCode: -16 })
})
