/*
 * Describes the tables of the platform's invoices, of the products on such an invoice and of store
 * purchases. Columns turn a row into texts, while the two menu functions turn the same row into
 * actions. A menu lists its candidates with a condition each, and `offered` leaves out those whose
 * condition is falsy.
 */
import { formatDateValue } from '@/core/formats/dates'
import type { InvoicedProductRow, PlatformInvoiceRow, PlatformStorePurchaseRow } from '@/types/invoiceRows'
import { eInvoiceColumn, timeText, type InvoiceColumn } from '../lists/columns'
import { documentsOf, offered, type MenuItem } from '../lists/menuItems'

/**
 * `??` keeps a zero: 0 becomes "0", and only a missing amount becomes an empty text.
 */
const amountText = (amount?: number | string) => String(amount ?? '')

export const invoiceColumns = (isLicensed: boolean): InvoiceColumn<PlatformInvoiceRow>[] => [
  { name: 'invoiceID', label: 'analytics.invoiceId', text: ({ invoiceID }) => invoiceID },
  { name: 'date', label: 'analytics.date', text: ({ date }) => timeText(date) },
  { name: 'totalAmount', label: 'analytics.totalAmount', text: (row) => amountText(row.totalAmount) },
  { name: 'details', label: 'analytics.paymentDetails', text: ({ details }) => details, inCard: 'heading' },
  { name: 'status', label: 'analytics.status', text: ({ status }) => status },
  eInvoiceColumn(isLicensed),
]

/**
 * The sales can be viewed for each row, but both downloads need an `invoiceID`.
 */
export function invoiceItems(row: PlatformInvoiceRow, viewSales: () => unknown): MenuItem[] {
  const open = documentsOf(row)
  // Stays undefined for other types, so that `??` below picks each item's own document. With
  // "CashOut", both items open the cash-out document.
  const cashOut = row.type === 'CashOut' ? 'cashOut' : undefined
  return offered([
    [true, 'analytics.viewSales', 'fi-rr-circle', viewSales],
    [row.invoiceID, 'analytics.generateInvoice', 'fi-rr-download', open(cashOut ?? 'platformToSpecialist')],
    [row.invoiceID, 'analytics.generateBalance', 'fi-rr-download', open(cashOut ?? 'balance')],
  ])
}

/**
 * Unlike the other two column lists, this one has no e-invoice column, so it needs no licence flag
 * and is a plain array.
 */
export const invoicedProductColumns: InvoiceColumn<InvoicedProductRow>[] = [
  { name: 'partner', label: 'analytics.customer', text: ({ partner }) => partner, inCard: 'heading' },
  { name: 'date', label: 'analytics.date', text: ({ date }) => formatDateValue(date, 'DD-MM-YYYY HH:mm:ss') },
  { name: 'status', label: 'analytics.status', text: ({ status }) => status },
  { name: 'price', label: 'analytics.price', text: ({ price }) => amountText(price) },
  { name: 'description', label: 'appointments.appointment', text: ({ description }) => description },
]

export const purchaseColumns = (isLicensed: boolean): InvoiceColumn<PlatformStorePurchaseRow>[] => [
  { name: 'product', label: 'analytics.product', text: ({ product }) => product, inCard: 'heading' },
  { name: 'description', label: 'analytics.description', text: ({ description }) => description },
  { name: 'date', label: 'analytics.purchasedDate', text: ({ date }) => timeText(date) },
  { name: 'status', label: 'analytics.status', text: ({ status }) => status },
  { name: 'price', label: 'analytics.price', text: ({ price }) => amountText(price) },
  eInvoiceColumn(isLicensed),
]

/**
 * The status must be exactly "PAID" for the invoice to be offered. With "UNPAID", only the audit
 * is left.
 */
export const purchaseItems = (row: PlatformStorePurchaseRow, showAudit: () => unknown): MenuItem[] =>
  offered([
    [true, 'analytics.audit', 'fi-rr-circle', showAudit],
    [row.status === 'PAID', 'analytics.pemixInvoice', 'fi-rr-download', documentsOf(row)('purchase')],
  ])
