/*
 * Drives the dialog for changing a password through the page's own fields and button, against the
 * local back end. One test goes from input that must not cause a request, through a wrong old
 * password, to a successful change that ends in a logout and the login page.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { useLocalBackend } from '../../../../tests/support/backend'
import { watchPageLoads } from '../../../../tests/support/core'
import { mountApp } from '../../../../tests/support/mountApp'
import ChangePassDialog from './ChangePassDialog.vue'

const backend = useLocalBackend()
const newPassword = 'Quiet-lake-9'

async function fill(...passwords: string[]) {
  // The passwords go into the fields in page order: old, new, repeated.
  document.querySelectorAll<HTMLInputElement>('input[type=password]').forEach((field, index) => {
    field.value = passwords[index]!
    field.dispatchEvent(new Event('input'))
  })
  await flushPromises()
  document.querySelector<HTMLElement>('[data-tst-field=CHANGE]')!.click()
  await flushPromises()
}

test('changes the password only when all fields are right, and then asks the user to log in again', async () => {
  const account = await backend.signIn('client')
  const oldPassword = account.password!
  const loads = watchPageLoads()
  await mountApp(ChangePassDialog)
  // Spying starts after the sign-in and the mounting, so their requests don't count below.
  const requests = vi.spyOn(globalThis, 'fetch')

  await fill('', newPassword, newPassword)
  await fill(oldPassword, 'weak', 'weak')
  await fill(oldPassword, newPassword, 'Other-lake-9')
  expect(requests).not.toHaveBeenCalled()

  await fill('wrong', newPassword, newPassword)
  await vi.waitFor(() => expect(document.body.textContent).toContain('The old password is wrong'))
  expect(account.password).toBe(oldPassword)

  vi.useFakeTimers({ toFake: ['setTimeout'] })
  await fill(oldPassword, newPassword, newPassword)
  // Moves the faked timers on in steps of 500 ms until a page load is recorded, so the test
  // doesn't depend on the exact delay.
  while (!loads.length) await vi.advanceTimersByTimeAsync(500)
  expect(account.password).toBe(newPassword)
  expect(loads).toEqual(['/en/login'])
  expect(document.body.textContent).not.toContain('The old password is wrong')
  expect(requests).toHaveBeenLastCalledWith(expect.stringContaining('/Auth/logout'), expect.anything())
})
