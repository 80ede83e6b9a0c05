import { roundToCents } from '@/core/formats/money'
import { apiPath } from '@/core/requests/apiPath'
import { hasSameValues } from '@/core/requests/saveOnce'
import { get, post } from '@/core/requests/services'
import type {
  ClientBillingSummary,
  InstantClient,
  InstantOfflineInvoice,
  ManualInvoice,
} from '@/types/invoice'
import type { AppointmentInvoiceRow } from '@/types/invoiceRows'
import { wholeDays } from '../lists/period'

export const saveInvoice = (invoice: InstantOfflineInvoice) =>
  post('PEMIX_V2', '/appointment/action/createInstantOfflineInvoice', invoice)

/** Checks whether an invoice was stored, after the request to save it got no reply. */
export async function findIssued(sent: InstantOfflineInvoice): Promise<ManualInvoice | undefined> {
  const { startDate } = sent
  const question = {
    ...wholeDays({ startDate, endDate: startDate }),
    invoiceID: '',
    filterBy: 'startDate',
  }
  const path = '/appointment/info/specialist/getAppsWithInvoices'
  const rows = await post<AppointmentInvoiceRow[]>('PEMIX_V2', path, question)
  // Reversed invoices are ignored, because the user may issue the same invoice again after reversing it.
  const manual = rows.filter(
    ({ date, sessionTypeCode, status }) =>
      date === startDate && sessionTypeCode === 'Instant_Offline' && status !== 'REFUNDED',
  )
  const issued = await Promise.all(
    manual.map(({ id }) => get<ManualInvoice>('PEMIX_V2', apiPath`/customerInvoice/byAppUuid/${id}`)),
  )
  const price = roundToCents(Number(sent.price))
  return issued.find((one) => hasSameValues({ ...one, instant: sent.instant }, { ...sent, price }))
}

export const getBillingSummary = (clientId: number, isInstant: boolean) =>
  get<Partial<ClientBillingSummary> | null>(
    'PEMIX_V2',
    apiPath`/client/billingInfo/${isInstant ? 'instantUserDetails' : 'userDetails'}/${clientId}`,
  )

export const getInstantClient = (id: number) =>
  get<InstantClient>('PEMIX_V2', apiPath`/client/billingInfo/instantUser/${id}`)

/** Resolves with the client's id. */
export const saveInstantClient = (client: InstantClient) =>
  post<number>('PEMIX_V2', '/specialist/addOrUpdateNewInstantUser', client)

/** Throws if the record to edit has no id. Saving it without one would create a second record. */
export function withId<Stored extends { id?: number | null }>(stored?: Stored | null): Stored {
  if (!stored?.id) throw new Error('The record to edit came without an id')
  return stored
}
