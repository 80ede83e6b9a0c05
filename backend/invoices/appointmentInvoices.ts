import { takesTime, type Meeting } from '../appointments/meeting'
import { meetingsIn } from '../appointments/records'
import { timeText } from '../files/wording'
import type { State } from '../server/state'
import type { Invoice, Party } from './invoice'
import { invoicesAbout, issue, totalOf } from './ledger'
import { invoiceSold, type Payment } from './sold'

/** Only who invoices by hand writes the description for the invoice. */
const textOf = ({ title, startDate, sessionTypeCode, description }: Meeting, { timezone }: Party) =>
  [`${title}, ${timeText(startDate, timezone)}`, sessionTypeCode === 'Instant_Offline' && description]
    .filter(Boolean)
    .join('\n')

export function invoiceAppointment(state: State, meeting: Meeting, payment: Payment): void {
  const { id: about, specialistId, price, currency } = meeting
  const text = textOf(meeting, payment.client)
  invoiceSold(state, { about, specialistId, text, price, currency }, payment)
}

/** After an edit of the meeting. The invoice keeps its number and date. */
export function correctInvoice(invoice: Invoice, meeting: Meeting, { client, paidWith }: Payment): void {
  const lines = [{ text: textOf(meeting, client), amount: meeting.price }]
  const { currency } = meeting
  Object.assign(invoice, { recipient: client, paidWith, lines, currency, total: totalOf(lines) })
}

/** Takes back all that the client was invoiced, once. */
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

/** A meeting is cancelled or refunded without knowing of its invoice. */
export function reverseGivenUp(state: State): void {
  for (const meeting of meetingsIn(state)) if (!takesTime(meeting)) reverseAppointment(state, meeting)
}
