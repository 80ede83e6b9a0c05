/*
 * Builds the lists of appointments with their invoices, one for clients and one for specialists.
 * Both routes take the user's appointments, keep those in which the user has the right role and
 * the chosen partner, and turn them into rows with numbers looked up in the ledger. `narrowed`
 * then applies the filters for date and invoice number. The rows are computed anew for each
 * request, so nothing has to be kept in step with the ledger.
 */
import type { AppointmentInvoiceRow } from '@/types/invoiceRows'
import { isClosed, type Meeting } from '../../appointments/meeting'
import { meetingsOf } from '../../appointments/records'
import { signedIn } from '../../people/signedIn'
import { routes } from '../../server/routes'
import type { State } from '../../server/state'
import { eInvoiceStatusOf } from '../eInvoiceStatus'
import { invoicesAbout } from '../ledger'
import { canGetMoneyBack } from '../moneyBack'
import { holds, isWith, isWithin, partnerOf, type ListFilter } from './filters'

export const appointmentListRoutes = routes()

function commonFields(state: State, meeting: Meeting) {
  const { id, startDate, status, sessionTypeCode, free = false } = meeting
  // A reverse invoice decides the status, whatever the appointment itself says. Both rows of a
  // refunded appointment therefore show "REFUNDED".
  const { s2c, refund } = invoicesAbout(state, id)
  return {
    id,
    sessionTypeCode,
    date: startDate,
    isFree: free,
    status: refund ? 'REFUNDED' : status,
    p2CInvoiceID: s2c?.number,
  }
}

function clientRow(state: State, meeting: Meeting): AppointmentInvoiceRow {
  const { s2c, refund, q2c } = invoicesAbout(state, meeting.id)
  return {
    ...commonFields(state, meeting),
    ...partnerOf(state, meeting.specialistId),
    invoiceID: (s2c ?? q2c)?.number,
    q2CInvoiceID: q2c?.number,
    p2CRefundInvoiceID: refund?.number,
    canGetMoneyBack: canGetMoneyBack(state, meeting),
    offlineAppID: meeting.offlineCode && meeting.id,
    // The client's list of invoices only shows appointments with this flag.
    showInvoices: !!(s2c ?? q2c) || isClosed(meeting) || !!meeting.offlineCode,
  }
}

/** An appointment has one row for its invoice and another for its reverse invoice, if there are any. */
function specialistRows(state: State, meeting: Meeting): AppointmentInvoiceRow[] {
  const { s2c, refund, s2q } = invoicesAbout(state, meeting.id)
  const common = { ...commonFields(state, meeting), ...partnerOf(state, meeting.clientId) }
  // Without an invoice to the client, the row shows the specialist's invoice to the platform, so
  // `invoiceID` and `s2qInvoiceId` are then equal.
  const invoice = s2c ?? s2q
  const invoiceRow = invoice && {
    ...common,
    invoiceID: invoice.number,
    invoiceType: 'invoice',
    s2qInvoiceId: s2q?.number,
    eFacturaStatus: eInvoiceStatusOf(s2c, s2q),
  }
  const reverseRow = refund && {
    ...common,
    invoiceType: 'reverse',
    invoiceID: refund.number,
    p2CRefundInvoiceID: refund.number,
    eFacturaStatus: eInvoiceStatusOf(refund),
  }
  // An appointment without invoices gives no row at all, unlike in the client's list.
  return [invoiceRow, reverseRow].filter((row) => !!row)
}

/**
 * This has to run on finished rows, because appointments don't contain invoice numbers. A row
 * stays if one of its four numbers fits. The date is the appointment's start, not the day of
 * issue, so a reverse invoice is found under the date of its appointment.
 */
const narrowed = (rows: AppointmentInvoiceRow[], filter: ListFilter) =>
  rows.filter(
    ({ date, invoiceID, q2CInvoiceID, p2CRefundInvoiceID, s2qInvoiceId }) =>
      isWithin(filter, date) &&
      holds([invoiceID, q2CInvoiceID, p2CRefundInvoiceID, s2qInvoiceId], filter.invoiceID),
  )

appointmentListRoutes.post('/rest/v2/appointment/info/client/getAppsForAnalytics', signedIn, async (c) => {
  const filter = await c.req.json<ListFilter>()
  // The role is checked because the user can be on either side of an appointment. Filtering by
  // partner before `clientRow` also avoids searching the ledger for rows that would be dropped.
  const rows = meetingsOf(c, c.var.user.id)
    .filter(({ clientId, specialistId }) => clientId === c.var.user.id && isWith(filter, specialistId))
    .map((meeting) => clientRow(c, meeting))
  return c.json(narrowed(rows, filter))
})

appointmentListRoutes.post(
  '/rest/v2/appointment/info/specialist/getAppsWithInvoices',
  signedIn,
  async (c) => {
    const filter = await c.req.json<ListFilter>()
    const rows = meetingsOf(c, c.var.user.id)
      .filter(({ clientId, specialistId }) => specialistId === c.var.user.id && isWith(filter, clientId))
      .flatMap((meeting) => specialistRows(c, meeting))
    return c.json(narrowed(rows, filter))
  },
)
