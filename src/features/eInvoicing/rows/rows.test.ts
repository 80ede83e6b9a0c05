/*
 * Checks which menu entries and chips a row gets, then runs entries through the real store with
 * faked replies. The order and number of requests show when the authorisation is asked for again,
 * and the calls of `reload` show which failures leave the outcome open. The last test covers the
 * dialog with an invoice's history.
 */
import { DOMWrapper } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import { notify } from '@/core/notices/notify'
import { createStore } from '@/store'
import EInvoiceAuditModal from './EInvoiceAuditModal.vue'
import { offeredActions, showsEInvoiceChip, type EInvoiceRow } from './rowRules'
import { useEInvoiceActions } from './useEInvoiceActions'

const page = new DOMWrapper(document.body)
const shows = (text: string) => vi.waitFor(() => expect(page.text()).toContain(text))
/**
 * Spread after a row's own fields, so it replaces any status they contain.
 */
const sendable = { eFacturaStatus: { canSend: true } }

// The refund number A3 offers sending but shows no chip, because only the other three numbers
// count for the chip. Entries keep the order of the rules, so A1 with A2 lists the client before
// the platform.
it.each<[Partial<EInvoiceRow>, string, boolean]>([
  [{ p2CInvoiceID: 'A1' }, '', false],
  [{ p2CInvoiceID: 'A1', eFacturaStatus: { type: 'SUCCESS' } }, '', false],
  [{ p2CInvoiceID: 'A1', s2qInvoiceId: 'A2', ...sendable }, 'sendToClient sendToPlatform', true],
  [{ p2CRefundInvoiceID: 'A3', ...sendable }, 'sendToClient', false],
  [{ s2cInvoiceId: 'A4', eFacturaStatus: { canDownload: true } }, 'download audit', true],
  [{ s2qInvoiceId: 'A5', eFacturaStatus: { canRefresh: true } }, 'audit refresh', true],
])('the row %j has the actions %j', (fields, actions, hasChip) => {
  const row = { id: 1, ...fields }
  expect(
    offeredActions(row)
      .map(({ action }) => action)
      .join(' '),
  ).toBe(actions)
  expect(showsEInvoiceChip(row)).toBe(hasChip)
})

const statusRequest = 'GET /api/e-factura/v1/oauth/status/details'

/**
 * Replies passed in are spread last and so override the defaults. The licence must be set, since a
 * row has no entries without it.
 */
async function listOf(rowsOf: 'appointments' | 'sales', replies = {}) {
  const asked = answerRequests({ [statusRequest]: { status: 'AUTHORIZED' }, '*': true, ...replies })
  const store = createStore()
  store.state.userInfo.licensedInRo = true
  const reload = vi.fn()
  let actions!: ReturnType<typeof useEInvoiceActions>
  // The composable calls `useI18n` and `onUnmounted`-like setup helpers must run inside a
  // component, so a component that renders nothing hosts it.
  await mountApp({ setup: () => ((actions = useEInvoiceActions(rowsOf, reload)), () => null) }, { store })
  // Runs the last entry offered, which is "sendToPlatform" if a row has invoices to both the
  // client and the platform. The slash in the id shows whether the id is encoded in the path, as
  // "a%2F7".
  const runLast = (row: Partial<EInvoiceRow>) =>
    actions
      .itemsOf({ id: 'a/7', ...row })
      .at(-1)!
      .run()
  return { runLast, reload, requests: () => asked.map(({ request }) => request) }
}

// In the second case the refund number only sets the ending "refund", while A2 makes the
// platform's entry the last one.
it.each([
  ['appointments', { p2CInvoiceID: 'A1' }, 's2c/uuid/a%2F7/'],
  ['appointments', { p2CRefundInvoiceID: 'A1', s2qInvoiceId: 'A2' }, 's2q/uuid/a%2F7/refund'],
  ['sales', { s2cInvoiceId: 'A1' }, 's2c/shop/a%2F7'],
] as const)('%s send %j to %s after checking the authorisation once', async (rowsOf, fields, ending) => {
  const { runLast, reload, requests } = await listOf(rowsOf)
  await runLast({ ...fields, ...sendable })
  await runLast({ ...fields, ...sendable })
  const send = `GET /api/e-factura/v1/invoice/send/${ending}`
  // The first send stores the status "AUTHORIZED", so the second finds it there and goes straight
  // to sending.
  expect(requests()).toEqual([statusRequest, send, send])
  expect(reload).toHaveBeenCalledTimes(2)
})

// The numbers are the expected requests and reloads. An expired authorisation stops after the
// status request. A reply of 400 settles that sending failed, so nothing is reloaded, but a lost
// connection leaves it open and the list is loaded again.
it.each([
  [{ [statusRequest]: { status: 'EXPIRED' } }, 'Not authorized!', 1, 0],
  [{ '*': () => Response.json({}, { status: 400 }) }, 'e-Invoice sending failed!', 2, 0],
  [{ '*': new TypeError('offline') }, 'Server error.', 2, 1],
])('after %o, hides the overlay and says "%s"', async (replies, notice, requestCount, reloadCount) => {
  const { runLast, reload, requests } = await listOf('sales', replies)
  const error = vi.spyOn(notify, 'error')
  const sending = runLast({ s2cInvoiceId: 'A1', ...sendable })
  // Checked before the promise is awaited, so the overlay must cover the status request too.
  expect(page.find('.q-loading').exists()).toBe(true)
  await sending
  const { text, title } = error.mock.lastCall![0]
  expect(text ?? title).toContain(notice)
  await vi.waitFor(() => expect(page.find('.q-loading').exists()).toBe(false))
  expect(requests()).toHaveLength(requestCount)
  expect(reload, 'reloads the list if the invoice may have been sent').toHaveBeenCalledTimes(reloadCount)
})

it('sends the invoice on the next try when the accountant has given the authorisation', async () => {
  const statuses = [{ status: 'NOT_AUTHORIZED' }, { status: 'AUTHORIZED' }]
  const { runLast, requests } = await listOf('sales', { [statusRequest]: () => statuses.shift() })
  // The counts are running totals: the first try makes one status request, and the second adds
  // another one and the sending, which gives 3.
  for (const count of [1, 3]) {
    await runLast({ s2cInvoiceId: 'A1', ...sendable })
    expect(requests()).toHaveLength(count)
  }
})

it('offers "Retry" if the history fails to load, and lists the newest step first', async () => {
  const steps = [
    { revision: 1, modifyDate: '2031-05-06T10:00:00', status: 'WORK_IN_PROGRESS' },
    { revision: 2, modifyDate: new Date(2031, 4, 7, 9).getTime(), status: 'FAILED', error: 'No address' },
  ]
  // The steps arrive oldest first, with one date as text and one in milliseconds. The pattern at
  // the end needs 7 May before 6 May.
  const reply = vi.fn().mockReturnValueOnce(new TypeError('offline')).mockReturnValue(steps)
  answerRequests({ 'GET /api/e-factura/v2/invoice/info/5/audit': reply })
  await mountApp(EInvoiceAuditModal, { props: { invoiceId: 5 } })
  await shows('Retry')
  // A failed load must not look like an empty history.
  expect(page.text()).not.toContain('No data')
  await page.get('.record-list [role=alert] button').trigger('click')
  await vi.waitFor(() => expect(page.text()).toMatch(/07\/05\/2031 09:00.*No address.*06\/05\/2031 10:00/))
})
