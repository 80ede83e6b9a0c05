/*
 * Sends invoices as PDFs, and several at once as a ZIP. The PDF routes find an invoice by kind and
 * id through `invoiceFor`, which also checks the reader, and pass it to `invoicePdf`. Receipts,
 * balances and cash-outs then need a second record, the appointment or the statement, and are
 * refused if it doesn't fit. The ZIP route instead starts from the invoices that the user has
 * issued. Nothing is issued here, so an invoice must already be in the ledger.
 */
import { isClosed } from '../../appointments/meeting'
import { meetingFor } from '../../appointments/records'
import { fileReply } from '../../files/replies'
import { makeZip } from '../../files/zip'
import { signedIn } from '../../people/signedIn'
import { Refusal, routes } from '../../server/routes'
import type { State } from '../../server/state'
import type { InvoiceKind } from '../invoice'
import { findInvoice, issuedBy } from '../ledger'
import { statementsIn } from '../statements'
import { balanceLines, invoicePdf, receiptLines } from './sheets'

export const documentRoutes = routes()

const noSuchDocument = () => new Refusal({ errorMessage: 'There is no such document' })

/** Finds an invoice for its issuer or recipient. Anybody else is told that it doesn't exist. */
function invoiceFor(state: State, kind: InvoiceKind, about: string | undefined, readerId: number) {
  const invoice = findInvoice(state, kind, about)
  // The platform's side of an invoice has no id, so it can't match a reader. A missing invoice and
  // a forbidden one give the same refusal, which doesn't reveal that the id exists.
  if (!invoice || ![invoice.issuer.id, invoice.recipient.id].includes(readerId)) throw noSuchDocument()
  return invoice
}

/** The kind of invoice that each path returns. `id` is the id of the appointment, sale, statement or purchase. */
const plainInvoices: Record<string, InvoiceKind> = {
  '/rest/invoice/pemixToCust/:id': 'q2c',
  '/rest/invoice/provToCust/:id': 's2c',
  '/rest/invoice/refund/:id': 'refund',
  '/rest/invoice/provToPemix/:id': 's2q',
  '/rest/invoiceStore/provToCustomer/:id': 's2c',
  '/rest/invoiceStore/Q2C/ci/:id': 'q2c',
  '/rest/invoiceStore/provToPemix/:id': 's2q',
  '/rest/invoice/pemixToProv/:id': 'q2s',
  '/rest/invoice/shop/:id': 'q2s',
}

for (const [path, kind] of Object.entries(plainInvoices)) {
  documentRoutes.get(path, signedIn, async (c) =>
    fileReply(await invoicePdf(invoiceFor(c, kind, c.req.param('id'), c.var.user.id))),
  )
}

documentRoutes.get('/rest/invoice/provToCustReceipt/:id', signedIn, async (c) => {
  const id = c.req.param('id')
  // Without an invoice to the client, the receipt falls back to the specialist's invoice to the
  // platform. Its recipient isn't the client, so `invoiceFor` then refuses the client.
  const invoice = invoiceFor(c, findInvoice(c, 's2c', id) ? 's2c' : 's2q', id, c.var.user.id)
  const meeting = meetingFor(c, invoice.about, c.var.user.id)
  if (!meeting.sessionTypeCode.endsWith('Offline') || !isClosed(meeting)) throw noSuchDocument()
  return fileReply(await invoicePdf(invoice, 'Receipt for invoice', receiptLines(invoice)))
})

documentRoutes.get('/rest/invoice/pemixToProvBalance/:id', signedIn, async (c) => {
  const invoice = invoiceFor(c, 'q2s', c.req.param('id'), c.var.user.id)
  const statement = statementsIn(c).find(({ id }) => id === invoice.about)
  // A "q2s" invoice can also be about a shop purchase, for which no statement is found. Cash-outs
  // have their own route below.
  if (!statement || statement.type === 'CashOut') throw noSuchDocument()
  return fileReply(await invoicePdf(invoice, 'Balance of invoice', balanceLines(invoice, statement)))
})

documentRoutes.get('/rest/invoice/cashOut/:id', signedIn, async (c) => {
  const invoice = invoiceFor(c, 'q2s', c.req.param('id'), c.var.user.id)
  if (statementsIn(c).find(({ id }) => id === invoice.about)?.type !== 'CashOut') throw noSuchDocument()
  return fileReply(await invoicePdf(invoice, 'Cash-out'))
})

/** The website submits a form, which can't send a header, so the session's token comes from the cookie. */
documentRoutes.post('/rest/invoice/archiveInvoice', signedIn, async (c) => {
  const ids = listOf((await c.req.formData()).get('appUUIDs'))
  // Filtering the invoices rather than the ids means that a repeated id adds nothing twice, and
  // that ids of other issuers' invoices drop out. One id can still give several files, such as an
  // invoice and its reverse.
  const own = issuedBy(c, c.var.user.id).filter(({ about }) => ids.includes(about))
  if (!own.length) throw noSuchDocument()
  return fileReply(await makeZip('Invoices.zip', await Promise.all(own.map((one) => invoicePdf(one)))))
})

function listOf(field: unknown): unknown[] {
  try {
    // `flat` accepts a single id as well as a list: `"a"` and `["a"]` both become `['a']`. A
    // missing field is parsed as `null`, which matches no invoice.
    return [JSON.parse(String(field))].flat()
  } catch {
    throw new Refusal({ errorMessage: 'The list of appointments can’t be read' })
  }
}
