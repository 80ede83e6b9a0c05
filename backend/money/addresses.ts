import { apiPath, apiQuery, type QueryRecord } from '@/core/requests/apiPath'
import { findSpecialist } from '../people/records'
import type { Call } from '../server/routes'
import type { State } from '../server/state'
import { isPack, type Order } from './order'

/** The URL of the page where the buyer enters the card. */
export const cardAddress = (c: Call, { provider, id, secret }: Order) =>
  provider === 'STR'
    ? apiPath`/customer/booking/payment/${id}` + apiQuery({ explicitAuth: c.var.token })
    : apiPath`/_local/pay/${secret}`

/** The URL to which the buyer returns after the payment. The query tells the app which order to check. */
export function returnAddress(state: State, order: Order, more?: QueryRecord): string {
  const { item, id, provider } = order
  const query = { rediFrom: provider === 'STR' ? 'stripe' : 'mobilpay', orderId: id, ...more }
  if (isPack(item)) return `/provider/invoices/pemix-store${apiQuery({ ...query, purchase: item.kind })}`
  if (item.kind === 'VOUCHER') return apiPath`/customer/booking/voucher/${item.code}` + apiQuery(query)

  const { pemixUrl = '', profileID = '' } = findSpecialist(state, 'id', item.specialistId)?.practice ?? {}
  return item.kind === 'APPOINTMENT'
    ? apiPath`/customer/booking/${pemixUrl}/app/${item.meetingId}` +
        apiQuery({ ...query, appUuid: item.meetingId })
    : apiPath`/customer/booking/${pemixUrl}/paidChat/${item.product}/${profileID}` +
        apiQuery({ ...query, purchase: 'profileProduct', product: item.product })
}
