/*
 * These tests write, edit and reverse manual invoices through the backend's routes, and read the
 * ledger directly for what the responses don't show. `save` posts a valid invoice with some fields
 * replaced, and `written` creates one for the tests that go on to change it. The backend is reset
 * before each test, so no test depends on the invoices of another.
 */
import { beforeEach, expect, it } from 'vitest'
import { createBackend } from '../..'
import { askAs } from '../../../tests/support/askBackend'
import { maya } from '../../appointments/seed'
import { demoAccount } from '../../people/records'
import { invoicesAbout } from '../ledger'

const backend = createBackend()
beforeEach(backend.reset)

const ask = askAs(backend, 'specialist')
/**
 * The session starts a day ago because one that starts in the future is refused.
 */
const startDate = Date.now() - 86_400_000
const invoice = {
  clientID: maya,
  instant: false,
  billingType: 'PRSN',
  paymentTypeCode: 'Cash',
  title: 'Talk',
  currency: 'RON',
  price: '200.00',
  startDate,
  endDate: startDate + 3_600_000,
}
const save = (fields = {}, as = ask) =>
  as('/rest/v2/appointment/action/createInstantOfflineInvoice', { ...invoice, ...fields })

/**
 * Saving returns the id of the appointment, but an edit needs the id of the invoice's entry, which
 * takes a second request.
 */
async function written() {
  const appId: string = await (await save()).json()
  const { id } = await (await ask(`/rest/v2/customerInvoice/byAppUuid/${appId}`)).json()
  return { appId, id }
}

// Each case spoils one field of a valid invoice. The empty price becomes 0 and "1e999" becomes
// Infinity, 49 is below the minimum price, equal dates give no duration, and 99 is the id of no
// entry.
it.each([
  { clientID: null },
  { price: 49 },
  { price: '' },
  { price: '1e999' },
  { currency: 'XXX' },
  { endDate: startDate },
  { id: 99 },
])('refuses an invoice with %j', async (fields) => expect((await save(fields)).status).toBe(400))

it('keeps the number of an edited invoice, shows it to the client, and reverses it only once', async () => {
  const { appId, id } = await written()
  const { number } = invoicesAbout(backend, appId).s2c!
  await save({ id, price: 250, description: 'Breathing' })
  const rows = await askAs(backend, 'client')('/rest/v2/appointment/info/client/getAppsForAnalytics', {
    invoiceID: number,
  })
  expect(await rows.json()).toMatchObject([
    { id: appId, status: 'CLOSED', sessionTypeCode: 'Instant_Offline' },
  ])

  const reverse = async (as = ask) => (await as(`/rest/v2/appointment/${appId}/refundInstantOffline`)).status
  // The order matters: the client is refused while the invoice can still be reversed, the
  // specialist then succeeds, and the second attempt fails.
  expect([await reverse(askAs(backend, 'client')), await reverse(), await reverse()]).toEqual([400, 200, 400])
  expect(invoicesAbout(backend, appId)).toMatchObject({
    s2c: { number, total: 250, lines: [{ text: expect.stringMatching(/^Talk, .*\nBreathing$/) }] },
    refund: { total: -250 },
  })
})

it('gives the time of the session in the specialist’s time zone if the client has no account', async () => {
  // The time zone has to change before the client is added, because a new instant client copies it
  // at that moment. 10:00 UTC is 19:00 in Tokyo.
  demoAccount(backend, 'specialist').timezone = 'Asia/Tokyo'
  const client = { email: 'dora@example.org', person: { name: 'Dora' } }
  const clientID = await (await ask('/rest/v2/specialist/addOrUpdateNewInstantUser', client)).json()
  const times = { startDate: Date.UTC(2024, 0, 15, 10), endDate: Date.UTC(2024, 0, 15, 11) }
  const appId = await (await save({ clientID, instant: true, ...times })).json()
  expect(invoicesAbout(backend, appId).s2c!.lines[0]!.text).toContain('19:00')
})

it('refuses an edit once the invoice has been sent', async () => {
  const { appId, id } = await written()
  // The e-invoice is put straight into the ledger. Its mere presence blocks the edit, whatever its
  // status.
  invoicesAbout(backend, appId).s2c!.eInvoice = { id: 1, status: 'WORK_IN_PROGRESS', audit: [] }
  expect((await save({ id })).status).toBe(400)
})

// 700001 is the first id that an instant client gets. The last path also asks for the wrong kind
// of client.
it.each(['instantUser/700001', 'instantUserDetails/700001', 'userDetails/700001'])(
  'hides %s from other specialists',
  async (path) =>
    expect((await askAs(backend, 'premium')(`/rest/v2/client/billingInfo/${path}`)).status).toBe(400),
)

it('moves a session to another client only while it has no health record', async () => {
  const { appId, id } = await written()
  const moveTo = async (clientID: number) => (await save({ id, clientID })).status
  const paul = 1203
  // The second move brings the session back to its first client. Once there is a health record,
  // saving with that same client still works, and only the change of client is refused.
  expect([await moveTo(paul), await moveTo(maya)]).toEqual([200, 200])
  await ask(`/api/medical-service/medicalInfo/${appId}`, { clinic: 'Private' })
  expect([await moveTo(paul), await moveTo(maya)]).toEqual([400, 200])
})
