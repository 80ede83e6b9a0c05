import type { EInvoiceStatus } from '@/types/eInvoice'

type InvoiceNumber = string | number | null

/** What e-invoicing reads of an appointment's row, or of a store sale's. */
export interface EInvoiceRow {
  id: string | number
  eFacturaStatus?: EInvoiceStatus | null
  /** To the client: an appointment's invoice and its reverse invoice, a sale's invoice. */
  p2CInvoiceID?: InvoiceNumber
  p2CRefundInvoiceID?: InvoiceNumber
  s2cInvoiceId?: InvoiceNumber
  /** To the platform. */
  s2qInvoiceId?: InvoiceNumber
}

/** For the lists that offer the actions; the platform's lists show the chip on every row. */
export function showsEInvoiceChip({ eFacturaStatus: status, ...row }: EInvoiceRow): boolean {
  const hasInvoice = row.p2CInvoiceID || row.s2cInvoiceId || row.s2qInvoiceId
  return !!(hasInvoice && (status?.canSend || status?.canDownload || status?.canRefresh))
}

export type EInvoiceAction = 'sendToClient' | 'sendToPlatform' | 'download' | 'audit' | 'refresh'

interface ActionRule {
  action: EInvoiceAction
  icon: string
  /** Under "admin.eInvoice". */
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
