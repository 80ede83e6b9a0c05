// @vitest-environment node
import { beforeEach, expect, it } from 'vitest'
import type { AppointmentInvoiceRow } from '@/types/invoiceRows'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import type { Meeting } from '../appointments/meeting'
import { addMeeting, setStatus } from '../appointments/records'
import { andrei, maya } from '../appointments/seed'
import { billingIn } from '../billing/records'
import type { InvoiceKind } from '../invoices/invoice'
import { invoicesAbout, ledgerIn, totalOf } from '../invoices/ledger'
import { salesIn } from '../invoices/sales'
import { demoAccount, findSpecialist } from '../people/records'
import { awaitMoney, completeOrder, placeOrder, type NewOrder } from './orders'

const backend = createBackend()
beforeEach(() => backend.reset())

const priced = { title: 'Talk', price: 320, currency: 'RON' }
/**
 * Places an order with Maya as the buyer and a card as the payment. The given fields come last, so
 * a test can override any default, but it has to name the item.
 */
const order = (fields: Partial<NewOrder> & Pick<NewOrder, 'item'>) =>
  placeOrder(backend, {
    ...priced,
    buyerId: maya,
    credits: [],
    payment: 'Card',
    provider: 'MBP',
    billingMethod: 'PRSN',
    ...fields,
  })

/**
 * Adds a meeting straight to the records, with its terms accepted and a start nine days ahead, so
 * no booking request is needed.
 */
function hold(fields: Partial<Meeting> = {}): Meeting {
  const startDate = Date.now() + 9 * 86_400_000
  return addMeeting(backend, {
    ...priced,
    startDate,
    endDate: startDate + 1,
    sessionTypeCode: 'Offline',
    status: 'TERMS ACCEPTED',
    specialistId: andrei,
    clientId: maya,
    ...fields,
  })
}

/**
 * The fields change only the order. The meeting keeps its defaults, and both take the same price
 * of 320.
 */
function book(fields: Partial<NewOrder> = {}) {
  const meeting = hold()
  const item = { kind: 'APPOINTMENT', specialistId: andrei, meetingId: meeting.id } as const
  return { meeting, placed: order({ item, ...fields }) }
}

/**
 * Reduces the invoices about a meeting or sale to their totals by kind. An empty object means that
 * there are none.
 */
const totals = (id: string) =>
  Object.fromEntries(Object.entries(invoicesAbout(backend, id)).map(([kind, { total }]) => [kind, total]))

/** The total of the invoices that the client has received, and of those that the specialist has issued. */
function sumsOf({ id, clientId, specialistId }: Meeting) {
  // Reads the ledger itself, so that reversals count too and can bring the sums back to zero.
  const invoices = ledgerIn(backend).filter(({ about }) => about === id)
  return [
    invoices.filter(({ recipient }) => recipient.id === clientId),
    invoices.filter(({ issuer }) => issuer.id === specialistId),
  ].map((own) => totalOf(own.map(({ total: amount }) => ({ amount }))))
}

/**
 * Passes through the waiting state first, to show that an order isn't invoiced before its money
 * has arrived.
 */
function pay(fields: Partial<NewOrder>): Meeting {
  const { meeting, placed } = book(fields)
  awaitMoney(backend, placed)
  expect(totals(meeting.id)).toEqual({})
  completeOrder(backend, placed)
  return meeting
}

/**
 * Uses the booking endpoint instead of placing an order, with a client and a specialist for whom a
 * company pays.
 */
async function payByCompany(): Promise<Meeting> {
  const { id: specialistId } = findSpecialist(backend, 'pemixUrl', 'kofi-mensah')!
  const clientId = demoAccount(backend, 'online-only').id
  const meeting = hold({ specialistId, clientId, sessionTypeCode: 'Online' })
  const booking = { appointmentUUID: meeting.id, sessionType: 'Online' }
  expect((await askAs(backend, 'online-only')('/rest/v2/client/company/book', booking)).status).toBe(200)
  return meeting
}

const credit = (value: number) => ({ credits: [{ name: 'Pemix', value }] })

// In each row, the invoices to the client add up to the price, and so do those by the specialist.
// With 300 of 320 paid in credit, the client gets 20 and 300, and the specialist issues 20 and
// 300. The company row is the exception, as it expects no invoices.
it.each<[string, () => Meeting | Promise<Meeting>, Partial<Record<InvoiceKind, number>>]>([
  ['card', () => pay({}), { s2c: 320 }],
  ['card, addressed to a company', () => pay({ billingMethod: 'LGL' }), { s2c: 320 }],
  ['credits in part', () => pay(credit(300)), { s2c: 20, q2c: 300, s2q: 300 }],
  ['credits in full', () => pay(credit(320)), { q2c: 320, s2q: 320 }],
  ['transfer', () => pay({ payment: 'DirectTransfer' }), { s2c: 320 }],
  ['cash', () => pay({ payment: 'Cash' }), { s2c: 320 }],
  ['an insurer', () => pay({ payment: 'Full', externalMethod: 'Health insurance' }), { s2c: 320 }],
  ['a company benefit', payByCompany, {}],
])('invoices a meeting paid by %s, and reverses the invoices when it is cancelled', async (...row) => {
  const [, book, expected] = row
  const meeting = await book()
  setStatus(backend, meeting, 'CLOSED')
  backend.tick()
  expect(totals(meeting.id)).toEqual(expected)
  // Compares with the meeting's current price instead of 320, because the company row has no
  // invoices to add up.
  expect(sumsOf(meeting)).toEqual([meeting.price, meeting.price])

  setStatus(backend, meeting, 'CANCELED')
  backend.tick()
  expect(sumsOf(meeting)).toEqual([0, 0])
})

// With the whole price covered by credit, there is no direct invoice from specialist to client.
// Each side's list has to show the number of its own invoice instead.
it('shows the client and the specialist their invoice numbers for a meeting that was paid only with credit', async () => {
  const { id } = pay(credit(320))
  const { q2c, s2q } = invoicesAbout(backend, id)
  const rowIn = async (word: string, list: string) =>
    (await (await askAs(backend, word)(`/rest/v2/appointment/info/${list}`, {})).json()).find(
      (row: AppointmentInvoiceRow) => row.id === id,
    )
  expect(await rowIn('client', 'client/getAppsForAnalytics')).toMatchObject({
    showInvoices: true,
    invoiceID: q2c?.number,
  })
  expect(await rowIn('specialist', 'specialist/getAppsWithInvoices')).toMatchObject({
    invoiceID: s2q?.number,
  })
})

it('invoices cash once, when the session is closed, with the billing details of the order', () => {
  const { meeting, placed } = book({ payment: 'Cash' })
  completeOrder(backend, placed)
  // Changes the billing name after the order is completed. The invoice below must still carry the
  // name that the order was placed with.
  billingIn(backend).get(maya)!.person!.surename = 'Married'
  backend.tick()
  expect(totals(meeting.id)).toEqual({})

  setStatus(backend, meeting, 'CLOSED')
  backend.tick()
  const { s2c } = invoicesAbout(backend, meeting.id)
  backend.tick()
  // toBe compares identity, so a later tick must neither replace the invoice nor issue it anew.
  expect(invoicesAbout(backend, meeting.id).s2c).toBe(s2c)
  expect(s2c).toMatchObject({ paidWith: 'Cash', recipient: { name: 'Maya Lindqvist' } })
})

const chat = { kind: 'PAID_CHAT', specialistId: andrei, product: 'oneWeek', days: 7 } as const

// The credit of 56 leaves 264 of the 320 for the card. The voucher is worth 500 but is invoiced at
// its price of 320.
it.each<[Pick<NewOrder, 'item'> & Partial<NewOrder>, object]>([
  [{ item: chat }, { s2c: 320 }],
  [
    { item: chat, ...credit(56) },
    { s2c: 264, q2c: 56, s2q: 56 },
  ],
  [{ item: { kind: 'VOUCHER', code: 'VOUCHER_500', value: 500, isGift: true } }, { q2c: 320 }],
])('lists and invoices %o as one sale', (fields, expected) => {
  const placed = order(fields)
  completeOrder(backend, placed)
  // The repeated call is deliberate: completing an order twice must not record a second sale.
  completeOrder(backend, placed)
  expect(salesIn(backend).filter(({ id }) => id === placed.id)).toHaveLength(1)
  expect(totals(placed.id)).toEqual(expected)
})
