import { isMobileApp } from '@/core/build'
import { config } from '@/core/config'
import { eventBus } from '@/core/eventBus'
import { openWindow } from '@/core/navigation/navigation'
import { apiPath } from '@/core/requests/apiPath'
import { post } from '@/core/requests/services'

/**
 * `openDocument` completes these paths, for example to "/rest/invoice/refund/123". The last part is the `id` of the row
 * in the list, not the invoice's number.
 */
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

/** Downloads the invoices of the given appointments as one archive. */
export async function exportArchive(appointmentIds: string[]): Promise<void> {
  const appUUIDs = JSON.stringify(appointmentIds)
  if (isMobileApp) {
    // A form can't send the session's header, and the reply would replace the app.
    const fields = new URLSearchParams({ appUUIDs })
    const archive = await post<Blob>('PEMIX', '/invoice/archiveInvoice', fields, { asBlob: true })
    eventBus.emit('openFile', new Blob([archive], { type: 'application/zip' }), 'Invoices.zip')
    return
  }
  // A link can't send a POST request, so a hidden form sends it.
  const form = Object.assign(document.createElement('form'), {
    method: 'post',
    action: `${config.APP_BASE_PATH}/rest/invoice/archiveInvoice`,
    target: '_blank',
    hidden: true,
  })
  const field = { type: 'hidden', name: 'appUUIDs', value: appUUIDs }
  form.append(Object.assign(document.createElement('input'), field))
  document.body.append(form)
  form.submit()
  form.remove()
}
