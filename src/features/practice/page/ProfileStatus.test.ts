/*
 * Clicks the status link of a specialist's profile under different statuses and checks the text,
 * the requests and the socket messages that follow. `tap` does the whole run: it sets the status
 * in a new store, mounts the component, clicks it and waits for pending promises.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { askConfirmation } from '@/core/notices/confirmation'
import { notify, showAccountSuspended } from '@/core/notices/notify'
import { createStore } from '@/store'
import { fakeMessageSocket } from '../../../../tests/support/fakeMessageSocket'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import ProfileStatus from './ProfileStatus.vue'

vi.mock('@/core/notices/confirmation')
vi.mock('@/core/notices/notify')

async function tap(status: string, { reply = { from: 'Ana' } as unknown, agrees = true } = {}) {
  // Earlier cases call the same mocks, so their calls have to be cleared for
  // `toHaveBeenCalledOnce` to count one click only.
  vi.clearAllMocks()
  vi.mocked(askConfirmation).mockResolvedValue(agrees)
  const asked = answerRequests({ 'GET /rest/v2/specWizard/requestValidation': reply })
  // A new store and socket for each run keep a status or message from reaching the next case.
  const [store, socket] = [createStore(), fakeMessageSocket()]
  store.commit('userInfo/updateProviderProfileStatus', status)
  const shown = await mountApp(ProfileStatus, { store, plugins: [socket] })
  await shown.trigger('click')
  await flushPromises()
  return { shown, asked, sent: socket.sent }
}

it.each(['ACTIVE', 'REQUEST REJECTED'])(
  'lets specialists with the status %s request a validation',
  async (status) => {
    const { shown, sent } = await tap(status)
    await vi.waitFor(() => expect(shown.text()).toBe('Validation Requested'))
    // The reply to the request is passed on unchanged as the `data` of the socket message.
    expect(sent).toEqual([{ type: 'validReq', data: { from: 'Ana' } }])
  },
)

// The first case declines the question, and the second agrees but gets no reply. Neither may send
// a message.
it.each([{ agrees: false }, { reply: new TypeError('offline') }])(
  'keeps the link "Request validation" if the user cancels or the request fails: %o',
  async (how) => {
    const { shown, sent } = await tap('ACTIVE', how)
    expect([shown.text(), sent]).toEqual(['Request validation', []])
  },
)

// The third value is the mocked notice that the click has to call, or undefined if the test
// expects none.
it.each([
  ['VERIFIED', 'Account verified', undefined],
  ['INACTIVE', 'Inactive', undefined],
  ['SUSPENDED', 'Request validation', showAccountSuspended],
  ['', 'Request validation', notify.notice],
])('with the status "%s", shows "%s" and sends nothing', async (status, text, tell) => {
  const { shown, asked } = await tap(status)
  // An empty `asked` proves that the click didn't even request a validation.
  expect([shown.text(), asked]).toEqual([text, []])
  if (tell) expect(tell).toHaveBeenCalledOnce()
})
