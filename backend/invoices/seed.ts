/*
 * Fills a state with sample invoices of the demo specialist. It first adds closed sessions to the
 * stored appointments. Then five sources (appointments, sales, purchases, statements and manual
 * entries) each return dated callbacks, so that nothing is issued while they are collected. The
 * callbacks are sorted by date and run one by one. The last step looks up some of the finished
 * invoices and attaches an e-invoicing status to them, so it depends on all steps before it.
 */
import type { AppointmentStatus } from '@/types/appointmentStatus'
import { isUnbooked, blocksTime, type Meeting } from '../appointments/meeting'
import { meetingsIn } from '../appointments/records'
import { andrei, maya } from '../appointments/seed'
import { nameOf } from '../people/person'
import { personById } from '../people/records'
import { remember, type State } from '../server/state'
import { day, fromToday, minute } from '../server/time'
import { nextEInvoiceId } from './eInvoiceStatus'
import { invoiceAppointment, reverseAppointment } from './appointmentInvoices'
import type { EInvoice, Invoice } from './invoice'
import { findInvoice, totalOf } from './ledger'
import { manualEntries } from './manual/seed'
import { clientParty } from './parties'
import { recordPurchase } from './purchases'
import { recordSale } from './sales'
import { addStatement, recordCashOut, statementsIn } from './statements'

/**
 * Returns a time `days` ago, or the start of this month if that is later. The lists of invoices show only this month at
 * first, and would hide older samples.
 */
function lately(days: number): number {
  // `setDate(1)` returns the timestamp of the first day of the month. Example: on the 5th, 12 and
  // 11 days ago both lie in the previous month, and become 988 and 989 milliseconds after that
  // start, so the older one still comes first.
  const startOfMonth = new Date(fromToday(0)).setDate(1)
  // Samples that are moved to the start of the month get different milliseconds, so that they stay in order.
  return Math.max(fromToday(-days, 7), startOfMonth + 1000 - days)
}

/**
 * One row of sample data. `days` counts back from today and also becomes part of the appointment's
 * id, so no two rows may share it.
 */
interface Session extends Partial<Pick<Meeting, 'sessionTypeCode'>> {
  days: number
  clientId: number
  /** The status of the session's invoice at the e-invoicing service. */
  sent?: EInvoice['status']
}

/** The e-invoicing service rejects all invoices to this client. */
export const refusedBuyer = { id: 1203, error: 'The buyer’s address is incomplete' }

/** Sessions of the demo specialist, in addition to the sample appointments. */
const earlierSessions: Session[] = [
  { days: 3, clientId: 1203, sessionTypeCode: 'Offline' },
  { days: 4, clientId: 1204, sent: 'WORK_IN_PROGRESS' },
  { days: 5, clientId: 1205, sent: 'SUCCESS' },
  { days: 7, clientId: refusedBuyer.id, sent: 'FAILED' },
  { days: 8, clientId: 1204, sent: 'UNKNOWN' },
  { days: 9, clientId: 1205, sessionTypeCode: 'Offline', sent: 'SUCCESS' },
]

/**
 * The ids made here, such as `earlier-7`, are the keys by which `sendSome` later finds the
 * invoices.
 */
function addEarlierSessions(state: State): void {
  for (const { days, clientId, sessionTypeCode = 'Online' } of earlierSessions) {
    const startDate = fromToday(-days, 7)
    const endDate = startDate + 50 * minute
    // The booking lies three days before the session, and the invoice takes its date from there. A
    // session of 3 days ago is therefore invoiced with a date 6 days ago.
    meetingsIn(state).push({
      id: `earlier-${days}`,
      title: 'Consultation',
      status: 'CLOSED',
      specialistId: andrei,
      startDate,
      endDate,
      clientId,
      sessionTypeCode,
      price: 320,
      currency: 'RON',
      audit: [
        { date: startDate - 3 * day, status: 'BOOKED', by: clientId },
        { date: endDate, status: 'CLOSED', by: andrei },
      ],
    })
  }
}

/** The part of an appointment's price that was paid with credit, by the appointment's id. */
const creditShares: Record<string, number> = { 'first-consultation': 120, booked: 100 }

/**
 * Something to invoice, with its date. The entries are sorted before they are issued, so that the invoice numbers
 * follow the dates.
 */
type Entry = { date: number; enter: () => void }

/**
 * Returns one entry for each invoiced appointment, and a second one, the reversal, if the
 * appointment no longer blocks time.
 */
function meetingEntries(state: State): Entry[] {
  // Takes the first audit step with the wanted status. Without such a step the date is 0, which
  // sorts before all real dates.
  const dateOf = ({ audit }: Meeting, wanted: AppointmentStatus) =>
    audit.find(({ status }) => status === wanted)?.date ?? 0
  // `filter` makes a new array, so sorting it leaves the stored appointments in their order.
  // Appointments without a client, free ones and unbooked ones get no invoice.
  const invoiced = meetingsIn(state)
    .filter((meeting) => meeting.clientId && !meeting.free && !isUnbooked(meeting))
    .sort((one, other) => one.startDate - other.startDate)
  return invoiced.flatMap((meeting) => {
    const date = dateOf(meeting, 'BOOKED')
    // `credit` is undefined for appointments that `creditShares` doesn't list. They count as paid
    // by card alone.
    const payment = {
      client: clientParty(state, meeting.clientId!),
      paidWith: 'Card',
      date,
      credit: creditShares[meeting.id],
    }
    // The moment when the appointment got its present status. For one that was called off, this is
    // the date of the reversal.
    const end = dateOf(meeting, meeting.status)
    return [
      { date, enter: () => invoiceAppointment(state, meeting, payment) },
      ...(blocksTime(meeting) ? [] : [{ date: end, enter: () => reverseAppointment(state, meeting, end) }]),
    ]
  })
}

/**
 * Accepts undefined, so that callers can pass on the result of a lookup that found nothing.
 */
function markSent(state: State, invoice: Invoice | undefined, status: EInvoice['status']): void {
  if (!invoice) return
  // The set removes a repeated step. 'SUCCESS' gives two revisions, the second a minute after the
  // first, while 'WORK_IN_PROGRESS' gives a single one.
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

/**
 * The position in `sales` decides the order id: the first row becomes ORV-90001, which `sendSome`
 * looks up. Put new rows at the end.
 */
function saleEntries(state: State): Entry[] {
  const chat = { specialistId: andrei, productType: 'PAID_CHAT' } as const
  const voucher = { productType: 'VOUCHER', product: 'Orvia voucher 500 RON' } as const
  const sales = [
    { ...chat, clientId: 1204, product: '14 days of written conversation', price: 416, days: 9, credit: 0 },
    { ...voucher, clientId: maya, price: 475, days: 12, credit: 0 },
    { ...chat, clientId: maya, product: '7 days of written conversation', price: 256, days: 11, credit: 56 },
  ]
  return sales.map(({ days, credit, ...sale }, place) => {
    const date = lately(days)
    // The order is placed one minute before its payment. In the last row, 56 of the price of 256
    // is credit, which leaves 200 for the card.
    const order = { ...sale, id: `ORV-${90_001 + place}`, currency: 'RON', orderedAt: date - minute }
    const payment = { client: clientParty(state, sale.clientId), paidWith: 'Card', credit, date }
    return { date, enter: () => recordSale(state, order, payment) }
  })
}

/**
 * ORV-90011 is entered twice, first unpaid and then paid. The extra minute makes the sort keep the
 * payment behind the order.
 */
function purchaseEntries(state: State): Entry[] {
  const start = { id: 'ORV-90011', product: 'Start', description: '5 free meetings', price: 45 }
  const standard = { id: 'ORV-90012', product: 'Standard', description: '15 free meetings', price: 120 }
  return [
    { ...start, date: lately(8), status: 'UNPAID' } as const,
    { ...start, date: lately(8) + minute, status: 'PAID', paidWith: 'Card' } as const,
    { ...standard, date: lately(2), status: 'UNPAID' } as const,
  ].map((order) => ({
    date: order.date,
    enter: () => recordPurchase(state, { ...order, specialistId: andrei }),
  }))
}

/**
 * The commission is a tenth of each price: three sessions at 320 give three amounts of 32,
 * together 96. The price repeats the one in `addEarlierSessions`, so change both together.
 */
function addCommission(state: State, status: 'PAID' | 'DRAFT', date: number, sessions: Session[]) {
  const sales = sessions.map(({ days, clientId }) => ({
    partner: nameOf(personById(state, clientId)),
    date: fromToday(-days, 7),
    status: 'CLOSED',
    price: 320,
    description: 'Consultation',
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

function statementEntries(state: State): Entry[] {
  const details = 'Help with setting up the profile'
  const service = { specialistId: andrei, details, lines: [{ text: details, amount: 80 }], sales: [] }
  // The slices split `earlierSessions` by position: the paid commission covers the rows from the
  // fourth on (7 to 9 days ago), the draft covers the first three (3 to 5 days ago). Reordering
  // those rows changes both statements.
  const statements: [days: number, enter: (date: number) => void][] = [
    [6, (date) => addCommission(state, 'PAID', date, earlierSessions.slice(3))],
    [5, (date) => addStatement(state, { ...service, date, type: 'Service', status: 'ISSUED' })],
    [4, (date) => recordCashOut(state, { specialistId: andrei, credit: 200, paidOut: 186, date })],
    [1, (date) => addCommission(state, 'DRAFT', date, earlierSessions.slice(0, 3))],
  ]
  return statements.map(([days, enter]) => ({ date: lately(days), enter: () => enter(lately(days)) }))
}

/** Marks some of the sample invoices as sent to the e-invoicing service. */
function sendSome(state: State): void {
  for (const { days, sent } of earlierSessions) {
    if (sent) markSent(state, findInvoice(state, 's2c', `earlier-${days}`), sent)
  }
  markSent(state, findInvoice(state, 's2c', 'ORV-90001'), 'SUCCESS')
  // The first statement is the one with the oldest date, because the entries ran in order of date.
  // It must not be a draft, since `addStatement` issues no invoice for drafts.
  markSent(state, findInvoice(state, 'q2s', statementsIn(state)[0]?.id), 'SUCCESS')
}

// Creates the sample invoices, the oldest first.
remember((state) => {
  // Must come first, because `meetingEntries` reads the appointments from the state.
  addEarlierSessions(state)
  // The sort is stable, so entries with equal dates keep the order of this list, and within one
  // source the order in which it returned them.
  const entries = [meetingEntries, saleEntries, purchaseEntries, statementEntries, manualEntries]
  entries
    .flatMap((entriesIn) => entriesIn(state))
    .sort((one, other) => one.date - other.date)
    .forEach(({ enter }) => enter())
  sendSome(state)
  // `remember` requires that an object is returned. This one is never used.
  return {}
})
