/*
 * Turns the payload of each action into one call of `get` or `post` and returns its promise. The
 * first argument of such a call names a back end and the second is the path under it: by the rows
 * of requests.test.ts, 'PEMIX' leads to /rest and 'PEMIX_V2' to /rest/v2, so the same path under
 * the other name is another endpoint. The actions ignore their first parameter, the store's
 * context. Failures aren't caught here, so a caller has to handle a rejected promise.
 */
import { apiPath } from '@/core/requests/apiPath'
import { get, post } from '@/core/requests/services'

/** A record that only the administration's pages fill in. They aren't part of this app, so its fields aren't typed. */
type Details = Record<string, unknown>
type Id = number | string

/** Who sends the request: with `clinicAdmin` a clinic's administrator, otherwise the platform's. */
interface AsAdmin {
  clinicAdmin?: boolean
}

interface AppointmentChange {
  context: keyof typeof appointmentPaths
  uuid: string
  message?: string
  approved?: boolean
}

/**
 * Contexts that share a path differ in the body that `appointmentBody` builds. The keys also form
 * the type of `context`, so a new key is accepted at once, but its body holds just `uuid` and
 * `message` until `appointmentBody` has a case for it.
 */
const appointmentPaths = {
  approve: '/adminManagement/treatAppointmentWirePayment',
  reject: '/adminManagement/treatAppointmentWirePayment',
  closeApp: '/adminManagement/closeAppointment',
  triggerReady: '/adminManagement/restartReadyAppTimer',
  refund: '/adminManagement/refundAppointment',
  SIMPLE_REFUND: '/adminManagement/refundAppointment',
  WITH_COMMISSION: '/adminManagement/refundAppointment',
  acceptRefund: '/adminManagement/acceptRefundAppointment',
}

/**
 * For uuid 'a' and message 'm', 'SIMPLE_REFUND' gives `{ uuid: 'a', message: 'm', refundType:
 * 'SIMPLE_REFUND' }`, while 'refund' gives the same without `refundType`. `approved` is copied
 * from the payload and not derived from the context, so the caller must set it to match.
 */
function appointmentBody({ context, uuid, message, approved }: AppointmentChange): Details {
  if (context === 'approve' || context === 'reject') return { uuid, approved, message }
  const isKindOfRefund = context === 'SIMPLE_REFUND' || context === 'WITH_COMMISSION'
  return isKindOfRefund ? { uuid, message, refundType: context } : { uuid, message }
}

function storeInvoicePath(invoiceID: Id, productType?: string): string {
  // A missing product type takes the shop path too.
  return productType === 'VOUCHER'
    ? apiPath`/invoice/send/q2c/voucher/${invoiceID}`
    : apiPath`/invoice/send/q2s/shop/id/${invoiceID}`
}

/** The actions of the store module `admin` that only send a request and don't change the store. */
export const adminRequests = {
  adminAddAppointment: (_: unknown, { clinicAdmin, appDetails }: AsAdmin & { appDetails: Details }) =>
    clinicAdmin
      ? post('PEMIX_V2', '/corporateSpecialist/addAppointment', appDetails)
      : post('PEMIX', '/adminManagement/addAppointment', appDetails),

  setNewStartDate(
    _: unknown,
    { clinicAdmin, appUUID, payload }: AsAdmin & { appUUID: string; payload: unknown },
  ) {
    const path = apiPath`/appointment/${appUUID}/setNewTime`
    return post('PEMIX_V2', (clinicAdmin ? '/corporateSpecialist' : '/admin') + path, payload)
  },

  adminAppointmentsActions: (_: unknown, change: AppointmentChange) =>
    post('PEMIX', appointmentPaths[change.context], appointmentBody(change)),

  reassignAppointment: (_: unknown, change: Details) =>
    post('PEMIX_V2', '/admin/reassignAppointment', change),

  getProviders: (_: unknown, filter: Details) => post('PEMIX_V2', '/adminManagement/getProviders', filter),

  manageProvider: (_: unknown, change: Details) => post('PEMIX', '/adminManagement/manageProvider', change),

  getSpecialistsByDomain: (_: unknown, domainId: Id) =>
    get<Details[]>('PEMIX_V2', apiPath`/admin/domains/${domainId}/specialists`),

  // The id wins if both are given, and the email counts only without one. An id of 0 or an empty
  // string is treated as missing.
  saveEnrollment: (
    _: unknown,
    { userId, email = '', enrollData }: { userId?: Id; email?: string; enrollData: Details },
  ) =>
    userId
      ? post('PEMIX_V2', apiPath`/admin/signUpToClinic/${userId}`, enrollData)
      : post('PEMIX_V2', apiPath`/corporateSpecialist/signUpToClinic/${email}`, enrollData),

  adminSendMessage: (_: unknown, message: FormData) =>
    post('PEMIX', '/thisIsOnlyForUS/sendMassMessage', message),

  invoiceProductDetails: (_: unknown, invoice: Details) =>
    post('PEMIX', '/adminManagement/getInvoiceProducts', invoice),

  generateInvoiceId: (_: unknown, id: Id) =>
    post('PEMIX', apiPath`/adminManagement/invoice/${id}/generateInvoiceId`),

  addInvoicePaymentDetails: (_: unknown, { type, payload }: { type: string; payload: Details }) =>
    type === 'CashOut'
      ? post('PEMIX', '/referral/cashOut/payment', payload)
      : post('PEMIX', '/adminManagement/savePaymentDetails', payload),

  sendEinvoice: (
    _: unknown,
    { context, productType, invoiceID }: { context?: string; productType?: string; invoiceID: Id },
  ) =>
    get(
      'E_INVOICE',
      context === 'store'
        ? storeInvoicePath(invoiceID, productType)
        : apiPath`/invoice/send/q2s/${invoiceID}`,
    ),

  /** Sends an e-invoice or, with `reverse`, the e-invoice that cancels it after a refund. */
  sendEinvoiceProvider: (
    _: unknown,
    { context, id, reverse }: { context: string; id: Id; reverse?: boolean },
  ) => get('E_INVOICE', apiPath`/invoice/send/${context}/uuid/${id}/` + (reverse ? 'refund' : '')),

  sendEinvoiceProviderShop: (_: unknown, { context, id }: { context: string; id: Id }) =>
    get('E_INVOICE', apiPath`/invoice/send/${context}/shop/${id}`),

  sendEinvoiceS2q: (_: unknown, id: Id) => get('E_INVOICE', apiPath`/invoice/send/s2q/${id}`),

  // The path starts with the id because this back end's base address already ends in
  // /invoice/info.
  refreshEinvoiceStatus: (_: unknown, id: Id) => post('E_INVOICE_INFO', apiPath`/${id}/refresh`),

  addEngagementCompany: (_: unknown, company: Details) =>
    post('ENGAGEMENT', '/admin/messages/company', company),

  addEngagementMessageToSchedule: (_: unknown, entry: Details) =>
    post('ENGAGEMENT', '/admin/messages/schedule', entry),
}
