/*
 * Mounts the specialist's dashboard for a signed-in specialist and checks its tiles, chart,
 * buttons and cleanup. `open` lays a test's own replies over those of the local back end, so a
 * test names only the requests it cares about. The tests share the `store` variable, which is
 * filled anew before each of them, and may commit to it before or after `open`.
 */
import { createHead } from '@unhead/vue/client'
import { DOMWrapper, flushPromises } from '@vue/test-utils'
import { Notify } from 'quasar'
import { beforeEach, expect, it, vi } from 'vitest'
import { messageSocket } from '@/core/messageSocket'
import { pemixRoute } from '@/core/navigation/pemixRoute'
import { createStore, type AppStore } from '@/store'
import { useLocalBackend } from '../../../tests/support/backend'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests } from '../../../tests/support/replies'
import SpecialistDashboard from './SpecialistDashboard.vue'

const backend = useLocalBackend()
const page = new DOMWrapper(document.body)
const figures = 'GET /rest/v2/appointment/info/dashbordAnalyticInfo'
const chartRows = 'GET /rest/v2/specialist/profile/dashboardAnalyticInfo'
const nextAppointments = 'GET /rest/v2/appointment/info/prov/nextRelevantAppointments'

let store: AppStore
beforeEach(() => void (store = createStore()))

/**
 * `replies` is spread last, so a test can also replace the count of 3 appointments.
 */
async function open(replies = {}) {
  await backend.signIn('specialist')
  answerRequests({ [nextAppointments]: { count: 3 }, ...replies }, backend.answer)
  return mountApp(SpecialistDashboard, { store, plugins: [createHead(), messageSocket, pemixRoute] })
}

const shown = () => page.findAll('.dashboard-tile__figure').map((figure) => figure.text())

// The revenue arrives as formatted text and must not be parsed or rounded. In the panel, a figure
// that is missing from the reply leaves its line without a number, whereas a 0 that was sent is
// shown.
it('a tap on a tile, but not on its buttons, opens a panel with the figures as the back end sent them', async () => {
  await open({ [figures]: { monthMoneyTotal: '1.200,505 lei', monthFreeAppCount: 0 } })
  expect(shown()).toEqual(['0', '1.200,505 lei', '3', '0'])

  // This button lies on a tile, so its click must not also count as a tap on the tile.
  await page.get('[title="Download the Orvia App"]').trigger('click')
  expect(page.find('.figures-panel').exists()).toBe(false)
  await page.get('.dashboard-tile').trigger('click')
  expect(
    page
      .findAll('.figures-panel li')
      .map((line) => line.text())
      .slice(1, 3),
  ).toEqual(['Paid appointment to date:', 'Free appointment this month:\u00a0 0'])
  await page.get('.figures-panel').trigger('click')
  expect(page.find('.figures-panel').exists()).toBe(false)
})

// The count of 3 comes from a request of its own and stays visible when the others fail.
it('shows a failure neither as a revenue of 0 nor as an empty chart', async () => {
  const offline = new TypeError('No network')
  await open({ [figures]: offline, [chartRows]: offline })
  expect(shown()).toEqual(['–', '–', '3', '–'])
  expect(page.find('.line-chart').exists()).toBe(false)

  // After the retry, null for the chart means that it loaded without rows. The chart then appears
  // with its axis titles, unlike after a failure.
  answerRequests({ [figures]: { monthMoneyTotal: 320 }, [chartRows]: null }, backend.answer)
  for (const retry of page.findAll('[role=alert] button')) await retry.trigger('click')
  await flushPromises()
  expect(shown()[1]).toBe('320')
  expect(page.get('.line-chart').text()).toMatch(/Period\s*Count/)
})

it('lets a suspended specialist add an appointment, but not start an instant session', async () => {
  store.commit('userInfo/updateUserHasPremium', true)
  store.commit('userInfo/updateSuspendedSpecialistComment', 'Licence expired')
  await open()
  // `Notify.create` returns a function that dismisses the notice, so the mock returns one, too.
  const notices = vi.spyOn(Notify, 'create').mockReturnValue(() => {})
  await page.get('[data-tst=ADD_INSTANT_SESSION]').trigger('click')
  await page.get('[data-tst=ADD_APPOINTMENT]').trigger('click')
  // The dialog may appear with a delay, so the test waits for it. One modal and one notice in
  // total show that the first button only gave the notice and the second only opened the dialog.
  await vi.waitFor(() => expect(page.findAll('.pemix-modal')).toHaveLength(1))
  expect(notices.mock.calls).toMatchObject([[{ message: 'Licence expired' }]])
})

// The selection lives in the store, which outlasts the component, so the dashboard has to clear it
// when it is unmounted.
it('deselects the chat partner when the page is left', async () => {
  const dashboard = await open()
  store.commit('messages/updateSelectedUserToMessage', { id: 1001, name: 'Maya' })
  dashboard.unmount()
  expect(store.getters['messages/selectedUserToMessage']?.id).toBeFalsy()
})
