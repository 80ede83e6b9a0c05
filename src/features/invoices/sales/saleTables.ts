/*
 * Describes the table of store sales for both sides of a sale. The role picks the partner's label
 * and the documents in the menu, and the licence decides whether the invoice id is shown.
 */
import type { ShortRole } from '@/core/navigation/roleOfArea'
import type { StoreSaleRow } from '@/types/invoiceRows'
import { eInvoiceColumn, partnerLabel, timeText, type InvoiceColumn } from '../lists/columns'
import { documentsOf, offered, type MenuItem } from '../lists/menuItems'

export const saleColumns = (role: ShortRole, isLicensed: boolean): InvoiceColumn<StoreSaleRow>[] => [
  { name: 'product', label: 'analytics.product', text: ({ product }) => product, inCard: 'heading' },
  { name: 'partner', label: partnerLabel(role) },
  { name: 'purchaseDate', label: 'analytics.purchasedDate', text: (row) => timeText(row.purchaseDate) },
  { name: 'status', label: 'analytics.status', text: ({ status }) => status },
  {
    name: 'id',
    label: 'analytics.invoiceIdLabel',
    // `||` also skips an empty id. With the ids "S" and "C" the column shows "S", and without the
    // first it shows "C".
    text: ({ s2qInvoiceId, s2cInvoiceId }) => s2qInvoiceId || s2cInvoiceId,
    when: isLicensed,
  },
  eInvoiceColumn(isLicensed),
]

export function saleItems(row: StoreSaleRow, role: ShortRole, showAudit: () => unknown): MenuItem[] {
  const { s2cInvoiceId, q2cInvoiceId, s2qInvoiceId } = row
  const open = documentsOf(row)
  const isSeller = role === 'prov'
  const isVoucher = row.productType === 'VOUCHER'
  // Each id doubles as the condition of its item, so a document without an id isn't offered. Both
  // roles can open the `saleToClient` document, but under different labels.
  return offered([
    [true, 'analytics.audit', 'fi-rr-file-chart-line', showAudit],
    [!isSeller && s2cInvoiceId, 'analytics.specialistInvoice', 'fi-rr-download', open('saleToClient')],
    [!isSeller && isVoucher && q2cInvoiceId, 'analytics.pemixInvoice', 'fi-rr-download', open('voucher')],
    [isSeller && s2qInvoiceId, 'analytics.pemixInvoice', 'fi-rr-cloud-download-alt', open('saleToPlatform')],
    [isSeller && s2cInvoiceId, 'analytics.customerInvoice', 'fi-rr-download', open('saleToClient')],
  ])
}
