import { nextInvoiceNumber } from '@/core/formats/invoiceNumber'
import { personById } from '../people/records'
import { remember, type State } from '../server/state'
import type { Invoice, InvoiceKind, Line } from './invoice'

/** Every invoice, in the order of issue. None is ever removed, so no series has a gap. */
export const ledgerIn = remember((): Invoice[] => [])

export const findInvoice = (state: State, kind: InvoiceKind, about: string | undefined) =>
  ledgerIn(state).find((invoice) => invoice.kind === kind && invoice.about === about)

/** By their kinds. */
export const invoicesAbout = (state: State, id: string): Partial<Record<InvoiceKind, Invoice>> =>
  Object.fromEntries(
    ledgerIn(state).flatMap((invoice) => (invoice.about === id ? [[invoice.kind, invoice]] : [])),
  )

/** Without the noise of floating points; a fee in percent may leave parts of a cent. */
export const totalOf = (lines: Pick<Line, 'amount'>[]) =>
  Number(lines.reduce((sum, { amount }) => sum + amount, 0).toFixed(4))

/** Without an id, the platform's. */
export const issuedBy = (state: State, issuerId: number | undefined) =>
  ledgerIn(state).filter(({ issuer }) => issuer.id === issuerId)

const platformSeriesIn = remember(() => ({ invoiceCode: 'ORVIA', invoiceNr: '0000' }))

/** A specialist's series is part of the billing details, and a form that was opened earlier may set it back. */
function takeNumber(state: State, issuerId: number | undefined): string {
  const series = issuerId ? (personById(state, issuerId).practice!.billing ??= {}) : platformSeriesIn(state)
  const taken = new Set(issuedBy(state, issuerId).map(({ number }) => number))
  const numberOf = ({ invoiceCode = '', invoiceNr = '0000' }) => invoiceCode + invoiceNr
  do series.invoiceNr = nextInvoiceNumber(series.invoiceNr || '0000')
  while (taken.has(numberOf(series)))
  return numberOf(series)
}

type Draft = Omit<Invoice, 'number' | 'total' | 'date'> & { date?: number }

/** Gives it the next number of its issuer's series. What has been issued already stays as it is. */
export function issue(state: State, { date = Date.now(), ...draft }: Draft): Invoice {
  const issued = findInvoice(state, draft.kind, draft.about)
  if (issued) return issued

  const number = takeNumber(state, draft.issuer.id)
  const invoice = { ...draft, number, date, total: totalOf(draft.lines) }
  ledgerIn(state).push(invoice)
  return invoice
}
