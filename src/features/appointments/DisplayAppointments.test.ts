/*
 * Checks how the list of appointments behaves over several loads: what it shows after empty and
 * failed replies, when it changes the page, and when it stops listening. `open` queues one reply
 * for each load of the rows, in order, and `reload` triggers the next load through the event bus.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { eventBus } from '@/core/eventBus'
import QPemixDatepicker from '@/design-system/controls/QPemixDatepicker.vue'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import DisplayAppointments from './DisplayAppointments.vue'

const rowsPath = 'POST /rest/v2/client/getMyAppointments'
const rows = (title: string) => [
  { id: 'a1', title, status: 'CLOSED', sessionTypeCode: 'Online', sd: 1, ed: 2 },
]

/**
 * Each request for the rows takes the next reply from the queue, while other requests get an empty
 * list. `loads` counts only the requests for the rows.
 */
async function open(...replies: unknown[]) {
  const asked = answerRequests({ [rowsPath]: () => replies.shift(), '*': [] })
  const view = await mountApp(DisplayAppointments, { props: { userRole: 'cust', viewType: 'list' } })
  return { view, loads: () => asked.filter(({ request }) => request === rowsPath).length }
}

async function reload() {
  eventBus.emit('reload')
  await flushPromises()
}

it('says "no data" only after an empty reply, and keeps its rows when a reload fails', async () => {
  const lost = new TypeError('No network')
  const first = laterReply()
  // The replies serve, in order, the first load, the click on "Retry", and the two reloads. The
  // first stays pending until `arrive`, so the text can be checked during loading.
  const { view } = await open(first.reply(), rows('Follow-up'), lost, [])
  expect(view.text()).not.toContain('No data')
  first.arrive(lost)
  await flushPromises()
  expect(view.text()).not.toContain('No data')

  await view.get('[role=alert] button').trigger('click')
  await flushPromises()
  await reload()
  expect(view.text()).toMatch(/Retry.*Follow-up/)
  await reload()
  expect(view.text()).toContain('No data for the selected filters')
})

it('returns to the first page when a filter changes, and not after a reload', async () => {
  // With 50 rows on a page, 60 rows make a second page with rows 51 to 60.
  const many = Array.from({ length: 60 }, (_, id) => ({ ...rows('Follow-up')[0], id }))
  const { view } = await open(many, many, many)
  await view.get('[aria-label="Next page"]').trigger('click')
  await reload()
  expect(view.text()).toContain('51–60 of 60')
  view.getComponent(QPemixDatepicker).vm.$emit('update:modelValue', 1000)
  await flushPromises()
  expect(view.text()).toContain('1–50 of 60')
})

it('stops reloading when it is unmounted, and removes no listeners of others', async () => {
  const another = vi.fn()
  eventBus.on('reload', another)
  const { view, loads } = await open([], [])
  view.unmount()
  await reload()
  // One load comes from mounting, and none from the reload afterwards. The other listener still
  // gets its one call.
  expect([loads(), another.mock.calls.length]).toEqual([1, 1])
})
