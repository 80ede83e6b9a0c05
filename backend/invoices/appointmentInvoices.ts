import { takesTime, type Meeting } from '../appointments/meeting'
import { meetingsIn } from '../appointments/records'
import { timeText } from '../files/wording'
import type { State } from '../server/state'
import type { Invoice, Party } from './invoice'
import { findInvoice, issue, totalOf } from './ledger'
import { platform, specialistParty } from './parties'

export interface Payment {
  /** See `clientParty`. */
  client: Party
  /** Such as "Card" or "Cash". */
  paidWith: string
  /** The share of the price that a company or credit has paid, by way of the platform. */
  throughPlatform?: number
  date?: number
}

const sessionText = ({ title, startDate }: Meeting) => `${title}, ${timeText(startDate)}`

const contentOf = (meeting: Meeting, { client, paidWith }: Payment) => ({
  recipient: client,
  lines: [{ text: sessionText(meeting), amount: meeting.price }],
  currency: meeting.currency,
  paidWith,
})

/** The specialist's invoice to the client, at the meeting's price, and the platform's two for its share. */
export function invoiceAppointment(state: State, meeting: Meeting, payment: Payment): Invoice {
  const specialist = specialistParty(state, meeting.specialistId)
  const common = { ...contentOf(meeting, payment), about: meeting.id, date: payment.date }
  const invoice = issue(state, { ...common, kind: 's2c', issuer: specialist })
  if (payment.throughPlatform) {
    const lines = [
      { text: `Settled through Orvia: ${sessionText(meeting)}`, amount: payment.throughPlatform },
    ]
    issue(state, { ...common, lines, kind: 'q2c', issuer: platform })
    issue(state, { ...common, lines, kind: 's2q', issuer: specialist, recipient: platform })
  }
  return invoice
}

/** After an edit of the meeting. The invoice keeps its number and date. */
export function correctInvoice(invoice: Invoice, meeting: Meeting, payment: Payment): void {
  const content = contentOf(meeting, payment)
  Object.assign(invoice, content, { total: totalOf(content.lines) })
}

/** Takes the specialist's invoice back, once; nothing when there is none. */
export function reverseAppointment(state: State, { id }: Meeting, date?: number): Invoice | undefined {
  const invoice = findInvoice(state, 's2c', id)
  if (!invoice) return
  const { issuer, recipient, currency, number } = invoice
  const lines = invoice.lines.map(({ text, amount }) => ({
    text: `Reverses ${number}: ${text}`,
    amount: -amount,
  }))
  return issue(state, { kind: 'refund', about: id, issuer, recipient, currency, lines, date })
}

/** A meeting is cancelled or refunded without knowing of its invoice. */
export function reverseGivenUp(state: State): void {
  for (const meeting of meetingsIn(state)) if (!takesTime(meeting)) reverseAppointment(state, meeting)
}
