import { flushPromises, type VueWrapper } from '@vue/test-utils'
import { afterEach, expect, it, vi } from 'vitest'
import { askConfirmation } from '@/core/notices/confirmation'
import { logOut } from '@/features/accounts'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import DeleteAndExport from './DeleteAndExport.vue'

vi.mock('@/core/notices/confirmation')
vi.mock('@/features/accounts', () => ({ logOut: vi.fn() }))
afterEach(() => vi.useRealTimers())

async function pressLast(tab: VueWrapper, label: string) {
  await tab
    .findAll('button')
    .filter((button) => button.text() === label)
    .at(-1)!
    .trigger('click')
  await flushPromises()
}

it.each([
  ['declined', false, true, 0, 0],
  ['failed', true, new TypeError('No network'), 1, 0],
  ['done', true, true, 1, 1],
])('a deletion that is %s, with the page left at once', async (_, isSure, reply, requests, logOuts) => {
  vi.mocked(logOut).mockClear()
  vi.mocked(askConfirmation).mockResolvedValue(isSure)
  const asked = answerRequests({ 'DELETE /rest/v2/account': reply })
  const tab = await mountApp(DeleteAndExport, { props: { userRole: 'prov' } })
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })

  await pressLast(tab, 'DELETE ACCOUNT')
  await pressLast(tab, 'DELETE ACCOUNT')
  await vi.advanceTimersByTimeAsync(1000)
  expect(asked).toHaveLength(requests)
  expect(tab.text()).toContain(logOuts ? 'We have received your request' : 'Before deleting your account')
  expect(logOut).not.toHaveBeenCalled()

  tab.unmount()
  await vi.advanceTimersByTimeAsync(7000)
  expect(logOut).toHaveBeenCalledTimes(logOuts)
})
