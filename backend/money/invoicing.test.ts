// @vitest-environment node
import { beforeEach, expect, it } from 'vitest'
import { createBackend } from '..'
import { addMeeting, setStatus } from '../appointments/records'
import { andrei, maya } from '../appointments/seed'
import { billingIn } from '../billing/records'
import { invoicesAbout } from '../invoices/ledger'
import { salesIn } from '../invoices/sales'
import { awaitMoney, completeOrder, placeOrder, type NewOrder } from './orders'

const backend = createBackend()
beforeEach(() => backend.reset())

const priced = { title: 'Talk', price: 320, currency: 'RON' }
const order = (fields: Partial<NewOrder> & Pick<NewOrder, 'item'>) =>
  placeOrder(backend, {
    ...{ ...priced, buyerId: maya, credits: [], payment: 'Card', provider: 'MBP', billingMethod: 'PRSN' },
    ...fields,
  })

function book(fields: Partial<NewOrder> = {}) {
  const startDate = Date.now() + 9 * 86_400_000
  const meeting = addMeeting(backend, {
    ...{ ...priced, startDate, endDate: startDate + 1, sessionTypeCode: 'Offline' },
    ...{ status: 'TERMS ACCEPTED', specialistId: andrei, clientId: maya },
  })
  const item = { kind: 'APPOINTMENT', specialistId: andrei, meetingId: meeting.id } as const
  return { meeting, placed: order({ item, ...fields }) }
}

const totals = (id: string) =>
  Object.fromEntries(Object.entries(invoicesAbout(backend, id)).map(([kind, { total }]) => [kind, total]))

it.each<[string, Partial<NewOrder>, object]>([
  ['by card', {}, { s2c: 320 }],
  ['partly with credit', { credits: [{ name: 'Pemix', value: 100 }] }, { s2c: 320, q2c: 100, s2q: 100 }],
  ['by a company', { billingMethod: 'LGL' }, { s2c: 320, q2c: 320, s2q: 320 }],
  ['by transfer', { payment: 'DirectTransfer' }, { s2c: 320 }],
])('invoices a booking paid %s once the money is there', (_, fields, expected) => {
  const { meeting, placed } = book(fields)
  awaitMoney(backend, placed)
  expect(totals(meeting.id)).toEqual({})
  completeOrder(backend, placed)
  expect(totals(meeting.id)).toEqual(expected)
})

it('invoices cash when the session is closed, once, to the details of the order', () => {
  const { meeting, placed } = book({ payment: 'Cash' })
  completeOrder(backend, placed)
  billingIn(backend).get(maya)!.person!.surename = 'Married'
  backend.tick()
  expect(totals(meeting.id)).toEqual({})

  setStatus(backend, meeting, 'CLOSED')
  backend.tick()
  const { s2c } = invoicesAbout(backend, meeting.id)
  backend.tick()
  expect(invoicesAbout(backend, meeting.id).s2c).toBe(s2c)
  expect(s2c).toMatchObject({ paidWith: 'Cash', recipient: { name: 'Maya Lindqvist' } })
})

it('reverses the invoice of a cancelled booking', () => {
  const { meeting, placed } = book()
  completeOrder(backend, placed)
  setStatus(backend, meeting, 'CANCELED')
  backend.tick()
  expect(totals(meeting.id)).toEqual({ s2c: 320, refund: -320 })
})

it.each<[NewOrder['item'], object]>([
  [{ kind: 'PAID_CHAT', specialistId: andrei, product: 'oneWeek', days: 7 }, { s2c: 320 }],
  [{ kind: 'VOUCHER', code: 'VOUCHER_500', value: 500, isGift: true }, { q2c: 320 }],
])('lists and invoices %o as one sale', (item, expected) => {
  const placed = order({ item })
  completeOrder(backend, placed)
  completeOrder(backend, placed)
  expect(salesIn(backend).filter(({ id }) => id === placed.id)).toHaveLength(1)
  expect(totals(placed.id)).toEqual(expected)
})
