/*
 * The same stored sales are listed here for the client who paid and for the specialist who sold.
 * Both list routes call `rowsOf`, and the `side` they pass decides whose id must match the user,
 * who is shown as the partner and which invoice numbers a row contains. The audit route looks up a
 * single sale and answers either party to it.
 */
import type { AuditHistory } from '@/types/audit'
import type { StoreSaleRow } from '@/types/invoiceRows'
import { signedIn } from '../../people/signedIn'
import { Refusal, routes } from '../../server/routes'
import type { State } from '../../server/state'
import { eInvoiceStatusOf } from '../eInvoiceStatus'
import { invoicesAbout } from '../ledger'
import { salesIn, type Sale } from '../sales'
import { isWith, isWithin, newestFirst, partnerOf, type ListFilter } from './filters'

export const saleListRoutes = routes()

type Side = 'clientId' | 'specialistId'

function rowsOf(state: State, side: Side, userId: number, filter: ListFilter): StoreSaleRow[] {
  // The result is undefined if the platform is the seller. `partnerOf` then gives the platform's
  // name, and a filter for a partner, say 1203, leaves the sale out because 1203 isn't undefined.
  const otherOf = (sale: Sale) => (side === 'clientId' ? sale.specialistId : sale.clientId)
  return salesIn(state)
    .filter((sale) => sale[side] === userId && isWithin(filter, sale.date) && isWith(filter, otherOf(sale)))
    .sort(newestFirst)
    .map((sale) => {
      const { id, product, productType, date } = sale
      const { s2c, q2c, s2q } = invoicesAbout(state, id)
      // The number of the 's2c' invoice is in both kinds of row, while 'q2c' is only for the
      // client, and 's2q' and the e-invoice status only for the specialist.
      return {
        id,
        product,
        productType,
        purchaseDate: date,
        status: 'PAID',
        s2cInvoiceId: s2c?.number,
        ...partnerOf(state, otherOf(sale)),
        ...(side === 'clientId'
          ? { q2cInvoiceId: q2c?.number }
          : { s2qInvoiceId: s2q?.number, eFacturaStatus: eInvoiceStatusOf(s2c, s2q) }),
      }
    })
}

saleListRoutes.post('/rest/v2/client/myStoreSales', signedIn, async (c) =>
  c.json(rowsOf(c, 'clientId', c.var.user.id, await c.req.json())),
)

saleListRoutes.post('/rest/v2/specialist/store/myStoreSales', signedIn, async (c) =>
  c.json(rowsOf(c, 'specialistId', c.var.user.id, await c.req.json())),
)

saleListRoutes.get('/rest/v2/specialist/store/auditForProduct/:id', signedIn, (c) => {
  const sale = salesIn(c).find(({ id }) => id === c.req.param('id'))
  // A sale by the platform has no `specialistId`. The undefined entry in the array matches no
  // user, so only the client gets the history.
  if (!sale || ![sale.clientId, sale.specialistId].includes(c.var.user.id)) {
    throw new Refusal({ errorMessage: 'There is no such sale' })
  }
  return c.json<AuditHistory>({ title: sale.product, auditList: sale.audit })
})
