import { nextInvoiceNumber } from '@/core/formats/invoiceNumber'
import { personById } from '../people/records'
import { remember, type State } from '../server/state'
import type { Invoice, InvoiceKind, Line } from './invoice'

/** All invoices, in the order of issue. None is ever removed, so that no series of numbers has a gap. */
export const ledgerIn = remember((): Invoice[] => [])

export const findInvoice = (state: State, kind: InvoiceKind, about: string | undefined) =>
  ledgerIn(state).find((invoice) => invoice.kind === kind && invoice.about === about)

/** The invoices about an appointment, sale, purchase or statement, by their kinds. */
export const invoicesAbout = (state: State, id: string): Partial<Record<InvoiceKind, Invoice>> =>
  Object.fromEntries(
    ledgerIn(state).flatMap((invoice) => (invoice.about === id ? [[invoice.kind, invoice]] : [])),
  )

/**
 * The sum is rounded to remove floating-point errors. It keeps four decimals, as a fee in percent may contain fractions
 * of a cent.
 */
export const totalOf = (lines: Pick<Line, 'amount'>[]) =>
  Number(lines.reduce((sum, { amount }) => sum + amount, 0).toFixed(4))

/** All invoices of one issuer. Without an id, these are the platform's. */
export const issuedBy = (state: State, issuerId: number | undefined) =>
  ledgerIn(state).filter(({ issuer }) => issuer.id === issuerId)

const platformSeriesIn = remember(() => ({ invoiceCode: 'ORVIA', invoiceNr: '0000' }))

/**
 * Returns the next free number in the issuer's series. Saving outdated billing details can set a specialist's series
 * back, so the next numbers may be taken already.
 */
function takeNumber(state: State, issuerId: number | undefined): string {
  const series = issuerId ? (personById(state, issuerId).practice!.billing ??= {}) : platformSeriesIn(state)
  const taken = new Set(issuedBy(state, issuerId).map(({ number }) => number))
  const numberOf = ({ invoiceCode = '', invoiceNr = '0000' }) => invoiceCode + invoiceNr
  do series.invoiceNr = nextInvoiceNumber(series.invoiceNr || '0000')
  while (taken.has(numberOf(series)))
  return numberOf(series)
}

type Draft = Omit<Invoice, 'number' | 'total' | 'date'> & { date?: number }

/**
 * Issues an invoice with the next number in the issuer's series. If the appointment or sale already has an invoice of
 * this kind, that invoice is returned unchanged.
 */
export function issue(state: State, { date = Date.now(), ...draft }: Draft): Invoice {
  const issued = findInvoice(state, draft.kind, draft.about)
  if (issued) return issued

  const number = takeNumber(state, draft.issuer.id)
  const invoice = { ...draft, number, date, total: totalOf(draft.lines) }
  ledgerIn(state).push(invoice)
  return invoice
}
