import { blocksTime, type Meeting } from '../appointments/meeting'
import { meetingsIn } from '../appointments/records'
import { timeText } from '../files/wording'
import type { State } from '../server/state'
import type { Invoice, Party } from './invoice'
import { invoicesAbout, issue, totalOf } from './ledger'
import { invoiceSold, type Payment } from './sold'

/**
 * The text on an appointment's invoice. It includes the description only if the specialist wrote the invoice by hand
 * (type "Instant_Offline").
 */
const textOf = ({ title, startDate, sessionTypeCode, description }: Meeting, { timezone }: Party) =>
  [`${title}, ${timeText(startDate, timezone)}`, sessionTypeCode === 'Instant_Offline' && description]
    .filter(Boolean)
    .join('\n')

export function invoiceAppointment(state: State, meeting: Meeting, payment: Payment): void {
  const { id: about, specialistId, price, currency } = meeting
  const text = textOf(meeting, payment.client)
  invoiceSold(state, { about, specialistId, text, price, currency }, payment)
}

/** Updates the invoice after its appointment was edited. The invoice's number and date stay the same. */
export function correctInvoice(invoice: Invoice, meeting: Meeting, { client, paidWith }: Payment): void {
  const lines = [{ text: textOf(meeting, client), amount: meeting.price }]
  const { currency } = meeting
  Object.assign(invoice, { recipient: client, paidWith, lines, currency, total: totalOf(lines) })
}

/** Issues one reverse invoice for everything that the client was invoiced for. A second call changes nothing. */
export function reverseAppointment(state: State, { id }: Meeting, date?: number): void {
  const { s2c, q2c, s2q } = invoicesAbout(state, id)
  const issuer = (s2c ?? s2q)?.issuer
  const invoices = [s2c, q2c].filter((invoice) => !!invoice)
  const [first] = invoices
  if (!issuer || !first) return
  const lines = invoices.flatMap(({ number, lines }) =>
    lines.map(({ text, amount }) => ({ text: `Reverses ${number}: ${text}`, amount: -amount })),
  )
  const { recipient, currency } = first
  issue(state, { kind: 'refund', about: id, issuer, recipient, currency, lines, date })
}

/**
 * Reverses the invoices of all cancelled and refunded appointments. This is checked regularly, because the code that
 * cancels an appointment doesn't know of its invoices.
 */
export function reverseGivenUp(state: State): void {
  for (const meeting of meetingsIn(state)) if (!blocksTime(meeting)) reverseAppointment(state, meeting)
}
