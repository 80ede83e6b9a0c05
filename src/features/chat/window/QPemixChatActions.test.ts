/*
 * Mounts the menu of chat actions already open, then checks which entries it offers and what
 * "Instant Session" leads to. `open` puts a logged-in user and a chat partner into a fresh store
 * before mounting, and the tests read the result from the document's text.
 */
import { flushPromises } from '@vue/test-utils'
import { Notify } from 'quasar'
import { expect, it, vi } from 'vitest'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { createStore } from '@/store'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import QPemixChatActions from './QPemixChatActions.vue'

vi.mock('@/core/build', async (original) => ({ ...(await original<object>()), isWebsite: true }))
vi.mock('@/features/appointmentEditor', async (original) => ({
  ...(await original<object>()),
  InstantSession: {
    props: ['predefinedCustomer'],
    // Renders the id as plain text, which the last test finds in the page. A text root can't take
    // attributes, hence `inheritAttrs: false`.
    setup: (props: { predefinedCustomer: number }) => () => `Session with ${props.predefinedCustomer}`,
    inheritAttrs: false,
  },
  DialogAppointmentDetails: {},
}))

/**
 * Searches the whole document, so items rendered outside the component's own element are found
 * too.
 */
const items = () => [...document.querySelectorAll<HTMLElement>('[role=menuitem]')]
const labels = () => items().map(({ textContent }) => textContent)

async function open(userRole: string, user = {}) {
  const store = createStore()
  Object.assign(store.state.userInfo, { isLoggedIn: true, ...user })
  store.commit('messages/updateSelectedUserToMessage', { id: 7, name: 'Ana', pemixURL: 'ana' })
  await mountApp(QPemixChatActions, { props: { userRole, modelValue: true }, store, plugins: [pemixRoute] })
  return store
}

it('offers a paid chat only with the partner who sells one', async () => {
  answerRequests({
    'GET /rest/v2/public/profile-page/ana/paidChatProducts': { products: [{ status: true }] },
    'GET /rest/v2/public/profile-page/bob/paidChatProducts': { products: [{ status: false }] },
  })
  const store = await open('cust')
  expect(labels()).toEqual(['Export this conversation', 'Appointments', 'Paid chat'])

  // The partner changes while the menu stays mounted, so the entry has to disappear once Bob's
  // reply has arrived.
  store.commit('messages/updateSelectedUserToMessage', { id: 8, name: 'Bob', pemixURL: 'bob' })
  await flushPromises()
  expect(labels()).toEqual(['Export this conversation', 'Appointments'])
})

it.each([
  [{ userHasPremium: true }, 'Session with 7'],
  [{ userHasPremium: false }, 'This is a premium Feature'],
  [{ userHasPremium: true, suspendedSpecialistComment: 'Licence expired' }, 'Licence expired'],
])('for a specialist with %o, "Instant Session" shows "%s"', async (user, answer) => {
  await open('prov', user)
  // `Notify.create` returns a function that closes the notice, so the replacement returns one too.
  const notices = vi.spyOn(Notify, 'create').mockReturnValue(() => {})
  items()
    .find(({ textContent }) => textContent === 'Instant Session')!
    .click()
  await flushPromises()
  const dialogs = document.body.textContent.match(/Session with \d/g) ?? []
  const told = notices.mock.calls.map(([notice]) => JSON.stringify(notice))
  // Dialogs and notices share one list, so a case passes only if exactly one of them appears. In
  // the third case, the comment wins although the user has premium.
  expect([...dialogs, ...told]).toEqual([expect.stringContaining(answer)])
})
