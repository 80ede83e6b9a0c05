import { isUnbooked, type Meeting } from '../appointments/meeting'
import { meetingsIn } from '../appointments/records'
import { andrei, lately, maya } from '../appointments/seed'
import { nameOf } from '../people/person'
import { personById } from '../people/records'
import { remember, type State } from '../server/state'
import { day, minute } from '../server/time'
import { nextEInvoiceId } from './eInvoiceStatus'
import { invoiceAppointment, reverseGivenUp } from './appointmentInvoices'
import type { EInvoice, Invoice } from './invoice'
import { findInvoice, totalOf } from './ledger'
import { clientParty } from './parties'
import { recordPurchase } from './purchases'
import { recordSale } from './sales'
import { addStatement, recordCashOut } from './statements'

interface Session extends Partial<Pick<Meeting, 'sessionTypeCode'>> {
  days: number
  clientId: number
  /** How far its invoice has come with the e-invoicing service. */
  sent?: EInvoice['status']
}

/** The e-invoicing service takes no invoice to this client. */
export const refusedBuyer = { id: 1203, error: 'The buyer’s address is incomplete' }

/** The demo specialist's, besides those of his diary. */
const earlierSessions: Session[] = [
  { days: 3, clientId: 1203, sessionTypeCode: 'Offline' },
  { days: 4, clientId: 1204, sent: 'WORK_IN_PROGRESS' },
  { days: 5, clientId: 1205, sent: 'SUCCESS' },
  { days: 7, clientId: refusedBuyer.id, sent: 'FAILED' },
  { days: 8, clientId: 1204, sent: 'UNKNOWN' },
  { days: 9, clientId: 1205, sessionTypeCode: 'Offline', sent: 'SUCCESS' },
]

function addEarlierSessions(state: State): void {
  for (const { days, clientId, sessionTypeCode = 'Online' } of earlierSessions) {
    const startDate = lately(days)
    const endDate = startDate + 50 * minute
    meetingsIn(state).push({
      ...{ id: `earlier-${days}`, title: 'Consultation', status: 'CLOSED', specialistId: andrei },
      ...{ startDate, endDate, clientId, sessionTypeCode, price: 320, currency: 'RON' },
      audit: [
        { date: startDate - 3 * day, status: 'BOOKED', by: clientId },
        { date: endDate, status: 'CLOSED', by: andrei },
      ],
    })
  }
}

/** What credit has paid of them. */
const creditShares: Record<string, number> = { 'first-consultation': 120, booked: 100 }

function invoiceMeetings(state: State): void {
  const bookedAt = ({ audit }: Meeting) => audit.find(({ status }) => status === 'BOOKED')?.date ?? 0
  for (const meeting of [...meetingsIn(state)].sort((one, other) => bookedAt(one) - bookedAt(other))) {
    const { id, clientId, free } = meeting
    if (!clientId || free || isUnbooked(meeting)) continue
    const throughPlatform = creditShares[id]
    const paidWith = throughPlatform ? 'Credit, Card' : 'Card'
    const client = clientParty(state, clientId)
    invoiceAppointment(state, meeting, { client, paidWith, throughPlatform, date: bookedAt(meeting) })
  }
  reverseGivenUp(state)
}

function markSent(state: State, invoice: Invoice | undefined, status: EInvoice['status']): void {
  if (!invoice) return
  const steps = [...new Set(['WORK_IN_PROGRESS', status])]
  invoice.eInvoice = {
    id: nextEInvoiceId(state),
    status,
    audit: steps.map((step, place) => ({
      revision: place + 1,
      modifyDate: invoice.date + place * minute,
      status: step,
      error: step === 'FAILED' ? refusedBuyer.error : '',
    })),
  }
}

function addSales(state: State): void {
  const chat = { specialistId: andrei, productType: 'PAID_CHAT' } as const
  const sales = [
    { ...chat, clientId: 1204, product: '14 days of written conversation', price: 416, days: 9 },
    { clientId: maya, productType: 'VOUCHER', product: 'Orvia voucher 500 RON', price: 475, days: 12 },
    { ...chat, clientId: maya, product: '7 days of written conversation', price: 256, days: 11, credit: 56 },
  ] as const
  for (const [place, { days, ...sale }] of sales.entries()) {
    const date = lately(days)
    const throughPlatform = 'credit' in sale ? sale.credit : 0
    recordSale(
      state,
      { ...sale, id: `ORV-${90_001 + place}`, currency: 'RON', orderedAt: date - minute },
      { client: clientParty(state, sale.clientId), paidWith: 'Card', throughPlatform, date },
    )
  }
}

function addPurchases(state: State): void {
  const orders = [
    { id: 'ORV-90011', product: 'Start', description: '5 free meetings', price: 45, date: lately(8) },
    { id: 'ORV-90012', product: 'Standard', description: '15 free meetings', price: 120, date: lately(2) },
  ].map((order) => ({ ...order, specialistId: andrei }))
  for (const order of orders) recordPurchase(state, { ...order, status: 'UNPAID' })
  recordPurchase(state, { ...orders[0]!, status: 'PAID', paidWith: 'Card', date: lately(8) + minute })
}

function addCommission(state: State, status: 'PAID' | 'DRAFT', date: number, sessions: Session[]) {
  const sales = sessions.map(({ days, clientId }) => ({
    partner: nameOf(personById(state, clientId)),
    ...{ date: lately(days), status: 'CLOSED', price: 320, description: 'Consultation' },
  }))
  const details = `Commission on ${sales.length} sessions`
  const lines = [{ text: details, amount: totalOf(sales.map(({ price }) => ({ amount: price / 10 }))) }]
  return addStatement(state, {
    specialistId: andrei,
    type: 'Commission',
    date,
    details,
    status,
    lines,
    sales,
  })
}

function addStatements(state: State): void {
  const { id } = addCommission(state, 'PAID', lately(6), earlierSessions.slice(3))
  markSent(state, findInvoice(state, 'q2s', id), 'SUCCESS')
  const details = 'Help with setting up the profile'
  addStatement(state, {
    ...{ specialistId: andrei, type: 'Service', date: lately(5), details, status: 'ISSUED', sales: [] },
    lines: [{ text: details, amount: 80 }],
  })
  recordCashOut(state, { specialistId: andrei, credit: 200, paidOut: 186, date: lately(4) })
  addCommission(state, 'DRAFT', lately(1), earlierSessions.slice(0, 3))
}

// The seed is issued as everything else is, so it keeps no records of its own.
remember((state) => {
  addEarlierSessions(state)
  invoiceMeetings(state)
  for (const { days, sent } of earlierSessions) {
    if (sent) markSent(state, findInvoice(state, 's2c', `earlier-${days}`), sent)
  }
  addSales(state)
  markSent(state, findInvoice(state, 's2c', 'ORV-90001'), 'SUCCESS')
  addPurchases(state)
  addStatements(state)
  return {}
})
