/*
 * Walks one mounted dialog through its forms, by its own links and by its props, and then closes
 * it in both ways. The steps build on each other, so their order matters.
 */
import { expect, test, vi } from 'vitest'
import { pemixAnalytics } from '@/core/analytics/pemixAnalytics'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests } from '../../../tests/support/replies'
import DialogLoginSignup from './DialogLoginSignup.vue'

vi.mock('@/plugins/captcha', () => ({ useCaptcha: () => ({}) }))

/** Quasar renders dialogs at the end of the page, outside their component. */
const heading = () =>
  [...document.querySelectorAll('.pemix-modal h1')].map((title) => title.textContent?.trim())
/**
 * Throws if no link has exactly this text, so call it only once the form is shown.
 */
const follow = (text: string) =>
  [...document.querySelectorAll<HTMLElement>('.pemix-modal a')]
    .find((link) => link.textContent?.trim() === text)!
    .click()
/**
 * Retries until exactly one heading is left, which also proves that the previous form has gone.
 */
const expectForm = (title: string) =>
  vi.waitFor(() => expect(heading()).toEqual([expect.stringContaining(title)]))

test('the dialog switches between login, sign-up and recovery until the user closes it', async () => {
  answerRequests({ '*': true })
  const dialog = await mountApp(DialogLoginSignup, {
    props: { loginSignupModal: true, isLogin: true, isSignup: false },
    plugins: [pemixAnalytics],
  })
  await expectForm('Welcome back')
  follow('Create one')
  await expectForm('Create a free')
  follow('Sign in')
  await expectForm('Welcome back')

  // The dialog must also follow props that change while it is open.
  await dialog.setProps({ isLogin: false, isRecover: true })
  await expectForm('Forgot password?')
  follow('Back to login')
  await expectForm('Welcome back')

  await dialog.setProps({ loginSignupModal: false })
  await vi.waitFor(() => expect(heading()).toEqual([]))
  // The props still ask for recovery, but the dialog reopens with the login form that the user
  // chose last.
  await dialog.setProps({ loginSignupModal: true })
  await expectForm('Welcome back')
  // Closing by the prop emits nothing. Only the user's click on the header button below does, once
  // and without arguments.
  expect(dialog.emitted('dialogLoginSignupClosed')).toBeUndefined()
  document.querySelector<HTMLElement>('.pemix-modal__header button')!.click()
  await vi.waitFor(() => expect(dialog.emitted('dialogLoginSignupClosed')).toEqual([[]]))
})
