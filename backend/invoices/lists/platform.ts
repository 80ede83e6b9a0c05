/*
 * Each route narrows the stored records to those of the signed-in user with `ownOf` before it
 * filters them or looks one up by id, so another specialist's record gets the same refusal as an
 * unknown id. The two POST routes take a `ListFilter` as the body and return rows, newest first,
 * with prices as text and the status of the 'q2s' invoice that is found by the entry's own id. The
 * two GET routes return the details behind one row.
 */
import type { AuditHistory } from '@/types/audit'
import type { InvoicedProductRow, PlatformInvoiceRow, PlatformStorePurchaseRow } from '@/types/invoiceRows'
import { moneyText } from '../../files/wording'
import { signedIn } from '../../people/signedIn'
import { Refusal, routes } from '../../server/routes'
import { day } from '../../server/time'
import { eInvoiceStatusOf } from '../eInvoiceStatus'
import { findInvoice, totalOf } from '../ledger'
import { purchasesIn } from '../purchases'
import { statementsIn } from '../statements'
import { holds, isWithin, newestFirst, timeOf, type ListFilter } from './filters'

/** Lists of what specialists have bought from the platform, and of its commissions and payouts. */
export const platformListRoutes = routes()

/**
 * `filter` builds a new array, so the routes can sort the result in place without reordering the
 * stored list.
 */
const ownOf = <Entry extends { specialistId: number }>(entries: Entry[], userId: number) =>
  entries.filter(({ specialistId }) => specialistId === userId)

platformListRoutes.post('/rest/v2/specialist/allInvoices', signedIn, async (c) => {
  const filter = await c.req.json<ListFilter>()
  const statements = ownOf(statementsIn(c), c.var.user.id).filter(({ date }) => isWithin(filter, date))
  return c.json<PlatformInvoiceRow[]>(
    statements.sort(newestFirst).map(({ id, date, details, status, type, lines }) => {
      // The lookup may find nothing. `number` is then undefined, and JSON leaves `invoiceID` out
      // of the row.
      const invoice = findInvoice(c, 'q2s', id)
      return {
        id,
        date,
        details,
        status,
        type,
        invoiceID: invoice?.number,
        totalAmount: moneyText(totalOf(lines), 'RON'),
        eFacturaStatus: eInvoiceStatusOf(invoice),
      }
    }),
  )
})

platformListRoutes.get('/rest/v2/specialist/invoiceProducts/:id', signedIn, (c) => {
  const statement = ownOf(statementsIn(c), c.var.user.id).find(({ id }) => id === c.req.param('id'))
  if (!statement) throw new Refusal({ errorMessage: 'There is no such invoice' })
  // The spread passes on every field of the sale, so a field added to the sales also reaches the
  // app. Only `price` is replaced, by its text.
  return c.json<InvoicedProductRow[]>(
    statement.sales.map((sale) => ({ ...sale, price: moneyText(sale.price, 'RON') })),
  )
})

platformListRoutes.post('/rest/v2/specialist/paid-pemix-invoices', signedIn, async (c) => {
  // Without an `endDate`, the period stays open at the end. The millisecond that is taken off
  // matters because `isWithin` includes its upper limit: a purchase at exactly 00:00 on 6 May
  // would otherwise count as one of 5 May.
  const { startDate, endDate, text } = await c.req.json<ListFilter>()
  // If the user picks 5 May as the end of the period, `endDate` is 5 May at 00:00. Adding a day includes the purchases
  // of 5 May.
  const period = { startDate, endDate: endDate && timeOf(endDate) + day - 1 }
  const purchases = ownOf(purchasesIn(c), c.var.user.id).filter(
    ({ date, product, description }) => isWithin(period, date) && holds([product, description], text),
  )
  return c.json<PlatformStorePurchaseRow[]>(
    purchases.sort(newestFirst).map(({ id, product, description, date, status, price }) => ({
      id,
      product,
      description,
      date,
      status,
      price: moneyText(price, 'RON'),
      eFacturaStatus: eInvoiceStatusOf(findInvoice(c, 'q2s', id)),
    })),
  )
})

platformListRoutes.get('/rest/v2/specialist/auditForOrder/:id', signedIn, (c) => {
  const purchase = ownOf(purchasesIn(c), c.var.user.id).find(({ id }) => id === c.req.param('id'))
  if (!purchase) throw new Refusal({ errorMessage: 'There is no such order' })
  return c.json<AuditHistory>({ title: purchase.product, auditList: purchase.audit })
})
