import { apiPath } from '@/core/requests/apiPath'
import { get, post } from '@/store/requests'
import type { ClientBillingSummary, InstantClient, InstantOfflineInvoice } from '@/types/invoice'

export const saveInvoice = (invoice: InstantOfflineInvoice) =>
  post('PEMIX_V2', '/appointment/action/createInstantOfflineInvoice', invoice)

export const getBillingSummary = (clientId: number, isInstant: boolean) =>
  get<Partial<ClientBillingSummary> | null>(
    'PEMIX_V2',
    apiPath`/client/billingInfo/${isInstant ? 'instantUserDetails' : 'userDetails'}/${clientId}`,
  )

export const getInstantClient = (id: number) =>
  get<InstantClient>('PEMIX_V2', apiPath`/client/billingInfo/instantUser/${id}`)

/** Answers with the client's id. */
export const saveInstantClient = (client: InstantClient) =>
  post<number>('PEMIX_V2', '/specialist/addOrUpdateNewInstantUser', client)

/** What is edited is saved by its id; without one, saving would make a second record. */
export function withId<Stored extends { id?: number | null }>(stored?: Stored | null): Stored {
  if (!stored?.id) throw new Error('The record to edit came without an id')
  return stored
}
