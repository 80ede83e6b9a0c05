/*
 * Checks that deleting the account leads to a logout, but only if the deletion succeeded.
 * `deleteAccount` mounts the component, answers the question and both requests as the test wants,
 * and returns the requests sent so far. The logout comes after a delay, so the tests move a fake
 * clock.
 */
import { flushPromises, type VueWrapper } from '@vue/test-utils'
import { afterEach, expect, it, vi } from 'vitest'
import { askConfirmation } from '@/core/notices/confirmation'
import { finishLogOut } from '@/features/accounts'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import DeleteAndExport from './DeleteAndExport.vue'

vi.mock('@/core/notices/confirmation')
vi.mock('@/core/navigation/navigation')
afterEach(() => localStorage.clear())

/**
 * Takes the last of the buttons with this label, because several can have the same one.
 */
async function pressLast(tab: VueWrapper, label: string) {
  await tab
    .findAll('button')
    .filter((button) => button.text() === label)
    .at(-1)!
    .trigger('click')
  await flushPromises()
}

const [deletion, logOut] = ['DELETE /rest/v2/account', 'GET /Auth/logout']

async function deleteAccount(isSure: boolean, reply: unknown) {
  vi.mocked(askConfirmation).mockResolvedValue(isSure)
  const asked = answerRequests({ [deletion]: reply, [logOut]: true })
  const tab = await mountApp(DeleteAndExport, { props: { userRole: 'prov' } })
  // Faked only after mounting, so that mounting still runs with the real clock.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })

  await pressLast(tab, 'DELETE ACCOUNT')
  // The first press leads to the view that explains the deletion, the second one asks for
  // confirmation.
  await pressLast(tab, 'DELETE ACCOUNT')
  await vi.advanceTimersByTimeAsync(1000)
  return { tab, requests: () => asked.map(({ request }) => request) }
}

it.each([
  ['declined', false, true, 'Before deleting your account', []],
  ['failed', true, new TypeError('No network'), 'Before deleting your account', [deletion]],
  ['done', true, true, 'We have received your request', [deletion, logOut]],
])('logs out only after a successful deletion (%s)', async (_, isSure, reply, text, sent) => {
  const { tab, requests } = await deleteAccount(isSure, reply)
  expect(tab.text()).toContain(text)
  expect(requests()).not.toContain(logOut)

  // The logout must not depend on the component, which is gone before the delay of 7 seconds ends.
  // The clock stands at 1 second here and at 8 seconds after the next step.
  tab.unmount()
  await vi.advanceTimersByTimeAsync(7000)
  expect(requests()).toEqual(sent)
})

it('logs out at the next start if the app is closed right after the account was deleted', async () => {
  const { requests } = await deleteAccount(true, true)
  // The clock has only reached 1 second, so the delayed logout hasn't run yet. `finishLogOut` has
  // to make up for it.
  await finishLogOut()
  expect(requests()).toEqual([deletion, logOut])
})
