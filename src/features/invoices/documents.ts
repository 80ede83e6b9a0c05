import { config } from '@/core/config'
import { openWindow } from '@/core/navigation/navigation'
import { apiPath } from '@/core/requests/apiPath'

/** Paths of the documents below "/rest". They end with the id of the row in the list, not with the invoice's number. */
const documentPaths = {
  platformToClient: '/invoice/pemixToCust',
  specialistToClient: '/invoice/provToCust',
  reverse: '/invoice/refund',
  receipt: '/invoice/provToCustReceipt',
  specialistToPlatform: '/invoice/provToPemix',

  saleToClient: '/invoiceStore/provToCustomer',
  voucher: '/invoiceStore/Q2C/ci',
  saleToPlatform: '/invoiceStore/provToPemix',

  platformToSpecialist: '/invoice/pemixToProv',
  balance: '/invoice/pemixToProvBalance',
  cashOut: '/invoice/cashOut',
  purchase: '/invoice/shop',
}

export type DocumentKind = keyof typeof documentPaths

/** Opens the document in a new window. The phone app downloads it instead, and shows a notice if that fails. */
export function openDocument(kind: DocumentKind, rowId: string): void {
  openWindow(`${config.APP_BASE_PATH}/rest${documentPaths[kind]}` + apiPath`/${rowId}`)
}

/**
 * Downloads the invoices of the given appointments as one archive. A form sends the request, so the reply opens in a
 * new window.
 */
export function exportArchive(appointmentIds: string[]): void {
  const form = Object.assign(document.createElement('form'), {
    method: 'post',
    action: `${config.APP_BASE_PATH}/rest/invoice/archiveInvoice`,
    target: '_blank',
    hidden: true,
  })
  const field = { type: 'hidden', name: 'appUUIDs', value: JSON.stringify(appointmentIds) }
  form.append(Object.assign(document.createElement('input'), field))
  document.body.append(form)
  form.submit()
  form.remove()
}
