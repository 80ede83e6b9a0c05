/*
 * Sends a signed-in specialist's invoices to the e-invoicing service and reports what became of
 * them. A first sending attaches an `eInvoice` to the invoice and puts it at WORK_IN_PROGRESS, a
 * later refresh settles it as SUCCESS or FAILED, and the PDF is given out after SUCCESS only. Both
 * lookups go through `issuedBy` with the caller's own id, so nobody reaches another person's
 * invoice.
 */
import { fileReply } from '../files/replies'
import { invoicePdf } from '../invoices/documents/sheets'
import { canBeSent, nextEInvoiceId } from '../invoices/eInvoiceStatus'
import type { EInvoice, Invoice } from '../invoices/invoice'
import { issuedBy } from '../invoices/ledger'
import { refusedBuyer } from '../invoices/seed'
import { signedIn } from '../people/signedIn'
import { Refusal, routes } from '../server/routes'
import type { State } from '../server/state'
import { authStatusOf } from './records'

export const sendingRoutes = routes()

/**
 * Sets the status and records it in one step, so the last audit entry matches the current status.
 * Revisions count from 1: a trail with two entries gets revision 3 next.
 */
function advance(eInvoice: EInvoice, status: EInvoice['status'], error = ''): void {
  eInvoice.status = status
  eInvoice.audit.push({ revision: eInvoice.audit.length + 1, modifyDate: Date.now(), status, error })
}

function send(state: State, senderId: number, kind: string, about: string | undefined): void {
  if (authStatusOf(state, senderId).status !== 'AUTHORIZED') {
    throw new Refusal({ translationKey: 'admin.eInvoice.notAuthorized' })
  }
  // The refund route passes the same sort of id as the `s2c` route, so `about` alone could find
  // the wrong invoice.
  const invoice = issuedBy(state, senderId).find((one) => one.kind === kind && one.about === about)
  if (!invoice) throw new Refusal({ errorMessage: 'There is no such invoice' })
  if (!canBeSent(invoice)) throw new Refusal({ errorMessage: 'This invoice has been sent already' })
  // An invoice that has an e-invoice already keeps its id and its audit trail. UNKNOWN never
  // enters the trail, because the next line replaces it at once.
  invoice.eInvoice ??= { id: nextEInvoiceId(state), status: 'UNKNOWN', audit: [] }
  advance(invoice.eInvoice, 'WORK_IN_PROGRESS')
}

/** `:id` is the id of what was invoiced: an appointment ("uuid") or a sale in the shop ("shop"). */
for (const path of ['uuid/:id', 'shop/:id']) {
  // The pattern admits two contexts only, so "refund" can't be reached through this route.
  sendingRoutes.get(`/api/e-factura/v1/invoice/send/:context{s2c|s2q}/${path}`, signedIn, (c) => {
    send(c, c.var.user.id, c.req.param('context'), c.req.param('id'))
    return c.json(true)
  })
}

sendingRoutes.get('/api/e-factura/v1/invoice/send/s2c/uuid/:id/refund', signedIn, (c) => {
  send(c, c.var.user.id, 'refund', c.req.param('id'))
  return c.json(true)
})

/** Finds an e-invoice for its issuer. Anybody else is told that it doesn't exist. */
function sentInvoice(state: State, issuerId: number, id: string): Invoice & { eInvoice: EInvoice } {
  // An id that is no number becomes NaN, which equals nothing, so it ends in the refusal below.
  const invoice = issuedBy(state, issuerId).find(({ eInvoice }) => eInvoice?.id === Number(id))
  if (!invoice?.eInvoice) throw new Refusal({ errorMessage: 'There is no such e-invoice' })
  // The copy is shallow: its `eInvoice` is the same object as the found invoice's, and the refresh
  // relies on that when it calls `advance`.
  return { ...invoice, eInvoice: invoice.eInvoice }
}

/** Updates the status of an e-invoice. In this demo, only e-invoices to `refusedBuyer` are rejected. */
sendingRoutes.post('/api/e-factura/v2/invoice/info/:id/refresh', signedIn, (c) => {
  const { eInvoice, recipient } = sentInvoice(c, c.var.user.id, c.req.param('id'))
  // A settled e-invoice stays as it is, so repeated refreshes add no audit entries.
  if (eInvoice.status === 'SUCCESS' || eInvoice.status === 'FAILED') return c.json(true)
  if (recipient.id === refusedBuyer.id) advance(eInvoice, 'FAILED', refusedBuyer.error)
  else advance(eInvoice, 'SUCCESS')
  return c.json(true)
})

sendingRoutes.get('/api/e-factura/v2/invoice/info/:id/audit', signedIn, (c) =>
  c.json(sentInvoice(c, c.var.user.id, c.req.param('id')).eInvoice.audit),
)

sendingRoutes.get('/api/e-factura/v1/invoice/info/download/:id', signedIn, async (c) => {
  const invoice = sentInvoice(c, c.var.user.id, c.req.param('id'))
  const { id, status } = invoice.eInvoice
  if (status !== 'SUCCESS') throw new Refusal({ errorMessage: 'The service has not accepted this invoice' })
  return fileReply(
    await invoicePdf(invoice, 'E-invoice', [`Accepted by the e-invoicing service as no. ${id}`]),
  )
})
