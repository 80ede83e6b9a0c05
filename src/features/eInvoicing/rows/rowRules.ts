import type { EInvoiceStatus } from '@/types/eInvoice'

type InvoiceNumber = string | number | null

/** The fields that e-invoicing needs from a row in a list of appointments or of sales. */
export interface EInvoiceRow {
  id: string | number
  eFacturaStatus?: EInvoiceStatus | null
  /** The numbers of the specialist's invoices to the client, for an appointment, its refund and a sale. */
  p2CInvoiceID?: InvoiceNumber
  p2CRefundInvoiceID?: InvoiceNumber
  s2cInvoiceId?: InvoiceNumber
  /** The number of the specialist's invoice to the platform, for an appointment or a sale. */
  s2qInvoiceId?: InvoiceNumber
}

/** Whether a row shows its e-invoice's status. Lists of the platform's invoices don't use this: they always show it. */
export function showsEInvoiceChip({ eFacturaStatus: status, ...row }: EInvoiceRow): boolean {
  const hasInvoice = row.p2CInvoiceID || row.s2cInvoiceId || row.s2qInvoiceId
  return !!(hasInvoice && (status?.canSend || status?.canDownload || status?.canRefresh))
}

export type EInvoiceAction = 'sendToClient' | 'sendToPlatform' | 'download' | 'audit' | 'refresh'

interface ActionRule {
  action: EInvoiceAction
  icon: string
  /** The translation key of the menu entry's text, without the prefix "admin.eInvoice". */
  label: string
  isOffered: (status: EInvoiceStatus, row: EInvoiceRow) => unknown
}

const rules: ActionRule[] = [
  {
    action: 'sendToClient',
    icon: 'fi-rr-paper-plane',
    label: 'sendEinvoices',
    isOffered: ({ canSend }, row) =>
      canSend && (row.p2CInvoiceID || row.p2CRefundInvoiceID || row.s2cInvoiceId),
  },
  {
    action: 'sendToPlatform',
    icon: 'fi-rr-paper-plane',
    label: 'sendEinvoices',
    isOffered: ({ canSend }, row) => canSend && row.s2qInvoiceId,
  },
  {
    action: 'download',
    icon: 'fi-rr-download',
    label: 'eInvoiceDownload',
    isOffered: ({ canDownload }) => canDownload,
  },
  {
    action: 'audit',
    icon: 'fi-rr-list',
    label: 'eInvoiceAudit',
    isOffered: ({ canDownload, canRefresh }) => canDownload || canRefresh,
  },
  {
    action: 'refresh',
    icon: 'fi-rr-refresh',
    label: 'refreshEinvoice',
    isOffered: ({ canRefresh }) => canRefresh,
  },
]

export const offeredActions = (row: EInvoiceRow) =>
  rules.filter(({ isOffered }) => isOffered(row.eFacturaStatus ?? {}, row))
