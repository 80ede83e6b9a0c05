/*
 * Checks the sections of the client home page one by one, each mounted in a test app with prepared
 * replies or props. The session test is the only one that follows a sequence: a fake clock, a
 * store commit and two reload events change what is offered. The other tests mount a section and
 * compare its text, its dialog or the addresses it opens with what is expected.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { h } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'
import { eventBus } from '@/core/eventBus'
import { openWindow } from '@/core/navigation/navigation'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { getStore } from '@/core/sharedInstances'
import { OnboardingClient } from '@/features/accounts'
import { createStore } from '@/store'
import type { Appointment } from '@/types/appointment'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests } from '../../../tests/support/replies'
import JoinBox from './appointments/JoinBox.vue'
import UpcomingAppointments from './appointments/UpcomingAppointments.vue'
import DownloadPemixApps from './banners/DownloadPemixApps.vue'
import Hello from './banners/Hello.vue'
import CampaignsVouchers from './campaigns/CampaignsVouchers.vue'
import HomeDialogs from './HomeDialogs.vue'

// Only `openWindow` is replaced. The rest of the module stays real, because the mounted sections
// may use it too.
vi.mock('@/core/navigation/navigation', async (original) => ({ ...(await original()), openWindow: vi.fn() }))

it('greets the user by name, and shows HTML in the name as text', async () => {
  const hello = await mountApp(Hello, { props: { userName: '<b>Ana</b>', greeting: '' } })
  // `text()` drops real tags, so a name inserted as HTML would read "Hello, Ana" here.
  expect(hello.get('h2').text()).toBe('Hello, <b>Ana</b> 👋!')
})

it('offers to join a session from some minutes before its start until it is over', async () => {
  // Timeouts stay real, so `flushPromises` still works, while intervals and the date move together
  // when the test advances the clock.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] })
  const start = Date.now() + 60_000
  const appointment = (id: string, status: string) => ({
    id,
    title: 'Follow-up',
    status,
    sd: start,
    ed: start + 1,
  })
  // Each request takes the next reply: the first load gets a1, the first reload a2, and the second
  // reload an empty list.
  const replies = [[appointment('a1', 'BOOKED')], [appointment('a2', 'READY')], []]
  answerRequests({ 'POST /rest/v2/client/getMyAppointments': () => replies.shift() })
  const component = { render: () => null }
  // vue-router throws when it has to resolve a name that isn't registered, so these two routes
  // exist without any content.
  const routes = ['appointmentList', 'help-store-search'].map((name) => ({
    path: `/${name}`,
    name,
    component,
  }))
  const router = createRouter({ history: createMemoryHistory(), routes })
  const sections = { render: () => [h(JoinBox), h(UpcomingAppointments)] }
  const home = await mountApp(sections, { router, plugins: [pemixRoute] })
  const isOffered = (text = 'Your meeting has started') => home.text().includes(text)
  expect(isOffered()).toBe(false)

  getStore().commit('appointments/setCanJoinAppointmentUuid', 'a1')
  await home.vm.$nextTick()
  expect(isOffered('Ready to join')).toBe(true)
  // The session starts 60 s after the test begins and ends 1 ms later. After 66 s both times have
  // passed, but the session is still offered until a reload brings a list without it.
  await vi.advanceTimersByTimeAsync(66_000)
  expect(isOffered()).toBe(true)
  // The back end has sent no message about the second session, for example because the app was closed.
  for (const isStillOffered of [true, false]) {
    eventBus.emit('reload')
    await flushPromises()
    expect(isOffered()).toBe(isStillOffered)
  }
})

it.each([
  ['READY', false],
  ['BOOKED', true],
])('welcomes a new client whose next appointment is %s: %s', async (status, isWelcomed) => {
  answerRequests({ '*': {} })
  const store = createStore()
  store.commit('userInfo/updateClientNeedsOnboarding', true)
  const dialogs = await mountApp(HomeDialogs, { store, props: { reloadBenefits: () => {} } })
  const isShown = () => dialogs.findComponent(OnboardingClient).exists()
  expect(isShown()).toBe(false)
  // The appointment arrives after mounting, so the dialogs must react to the change. Until then
  // the status of the next appointment is unknown, and no welcome is shown.
  store.state.appointments.filteredAppointments = [{ id: 'a1', status } as Appointment]
  await flushPromises()
  expect(isShown()).toBe(isWelcomed)
})

it('opens each download in a new window', async () => {
  const panel = await mountApp(DownloadPemixApps)
  for (const button of panel.findAll('button').slice(1)) await button.trigger('click')
  // Only the part after "?" is compared, so the test doesn't depend on the rest of the address.
  expect(vi.mocked(openWindow).mock.calls.map(([address]) => address.split('?')[1])).toEqual([
    'id=ro.pemix.app',
    'os=win32',
    'os=mac',
  ])
})

const destinationUrl = '/ro/vouchers-shop'
it.each([
  [{ voucherValue: 0, destinationUrl }, 'Book now'],
  [{ voucherCode: 'A1', voucherValue: 50, destinationUrl }, 'A1 Value of 50 RON Use voucher'],
  [{ id: 'ZARBO_VELTORA', voucherCode: 'A1', destinationUrl }, 'A1 Learn more'],
  [{ expirationDate: '2020-01-31' }, 'Expires on 31.01.2020'],
])('a single campaign %j shows "%s" and no navigation dots', async (campaign, shown) => {
  // The row is spread last, so its `id` replaces "one" where it has one.
  const campaigns = [{ id: 'one', description: '', imageUrl: '/a', imageUrlMobile: '/b', ...campaign }]
  const carousel = await mountApp(CampaignsVouchers, { props: { campaigns } })
  // Every button is collected. A navigation dot that is a `.q-btn` would fail the test even
  // without a text, since `join` would add a space for it.
  const texts = carousel.findAll('strong, .campaign-card__facts > span, .q-btn').map((part) => part.text())
  expect(texts.join(' ')).toBe(shown)
})
