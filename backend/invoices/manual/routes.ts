/*
 * A specialist can write, correct, read and reverse an invoice for a session here. A new invoice
 * consists of a closed appointment, an entry in `entriesIn` and what the ledger issues, all linked
 * by the appointment's id. Later requests find the entry through `ownEntry`, which also checks
 * whose it is. `saveManualInvoice` makes its own checks before it writes anything, so a refusal by
 * them leaves nothing half stored. The sample data calls the same functions, with a date in the
 * past.
 */
import { roundToCents } from '@/core/formats/money'
import type { InstantOfflineInvoice, ManualInvoice } from '@/types/invoice'
import { minPrices } from '../../catalogs/prices'
import type { Meeting } from '../../appointments/meeting'
import { addMeeting, meetingFor, setStatus } from '../../appointments/records'
import { consultationsIn } from '../../medical/records'
import type { Specialist } from '../../people/person'
import { asSpecialist } from '../../people/records'
import { signedIn } from '../../people/signedIn'
import { Refusal, routes } from '../../server/routes'
import { remember, type State } from '../../server/state'
import { correctInvoice, invoiceAppointment, reverseAppointment } from '../appointmentInvoices'
import { invoicesAbout } from '../ledger'
import { clientParty } from '../parties'
import { invoicedClient, summaryOf } from './clients'

/** Invoices that specialists write for sessions that were neither booked nor paid in the app. */
export const manualInvoiceRoutes = routes()

/** Details of a manual invoice that are stored neither with its appointment nor with the invoice itself. */
type Entry = Pick<ManualInvoice, 'id' | 'billingType' | 'paymentTypeCode'> & { meetingId: string }

const entriesIn = remember((): Entry[] => [])

/**
 * `isIt` picks the entry, by its own id for an edit and by the appointment's id otherwise.
 * `meetingFor` also serves clients, who look up their own appointments with it, so the comparison
 * of `specialistId` is what keeps a session's client from changing or reversing the invoice.
 */
function ownEntry(state: State, specialistId: number, isIt: (entry: Entry) => boolean) {
  const entry = entriesIn(state).find(isIt)
  const meeting = entry && meetingFor(state, entry.meetingId, specialistId)
  if (!entry || meeting?.specialistId !== specialistId) {
    throw new Refusal({ errorMessage: 'There is no such invoice' })
  }
  return { entry, meeting }
}

function checkedSession({ practice }: Specialist, sent: InstantOfflineInvoice) {
  const { title, description, currency, startDate, endDate } = sent
  // The price may arrive as text: "200.00" becomes 200, an empty string 0 and other words NaN.
  const price = roundToCents(Number(sent.price))
  // A currency without an entry has the minimum 0, and the check for a price above 0 still
  // applies.
  const minimum = minPrices[currency] ?? 0
  // All conditions are computed before one is picked, so each must cope with missing values. The
  // negated comparisons do: with an undefined date, `startDate < endDate` is false, which counts
  // as a fault. The first fault in the list supplies the message.
  const faults: [isWrong: boolean, errorMessage: string][] = [
    [!practice.currencies.includes(currency), 'Choose one of your currencies'],
    [!(Number.isFinite(price) && price > 0 && price >= minimum), `Minimum price is ${minimum} ${currency}`],
    [!title?.trim(), 'The invoice needs a title'],
    [!(startDate < endDate), 'The session needs a duration'],
    [startDate > Date.now(), 'The session must have taken place'],
  ]
  const [, errorMessage] = faults.find(([isWrong]) => isWrong) ?? []
  if (errorMessage) throw new Refusal({ errorMessage })
  // Only these fields are passed on. Anything else in the request, such as a status, can't get
  // into the appointment when the session is merged into it.
  return { title, description, currency, price, startDate, endDate }
}

export function saveManualInvoice(
  state: State,
  specialist: Specialist,
  sent: InstantOfflineInvoice,
  date?: number,
): Meeting {
  if (!sent.clientID) throw new Refusal({ translationKey: 'invoices.selectExistingClient' })
  const client = invoicedClient(state, specialist.id, sent.clientID, !!sent.instant)
  const session = { ...checkedSession(specialist, sent), clientId: client.id }
  const { billingType, paymentTypeCode } = sent
  // An empty list means that the client has no details for the chosen way of billing, so there
  // would be nobody to address the invoice to.
  if (!summaryOf(state, client)[billingType === 'LGL' ? 'companyDetails' : 'personDetails'].length) {
    throw new Refusal({ translationKey: 'bookingWizard.chooseBillingOptions' })
  }
  const payment = { client: clientParty(state, client.id, billingType), paidWith: paymentTypeCode, date }
  const by = specialist.id

  // Entry ids start at 1, so a missing id or 0 means a new invoice.
  if (!sent.id) {
    const kind = { specialistId: by, status: 'CLOSED', sessionTypeCode: 'Instant_Offline' } as const
    // The appointment comes first because the entry and the invoice both refer to its id.
    const meeting = addMeeting(state, { ...session, ...kind }, { by, comment: 'Invoiced by hand' })
    entriesIn(state).push({
      id: entriesIn(state).length + 1,
      meetingId: meeting.id,
      billingType,
      paymentTypeCode,
    })
    invoiceAppointment(state, meeting, payment)
    return meeting
  }

  // The comparison is strict: the text "1" doesn't find entry 1.
  const { entry, meeting } = ownEntry(state, by, ({ id }) => id === sent.id)
  const { s2c, refund } = invoicesAbout(state, meeting.id)
  if (!s2c || s2c.eInvoice || refund) {
    throw new Refusal({ errorMessage: 'An invoice that has been sent or reversed can’t be changed' })
  }
  // A session with medical notes can't move to another client, who could then read these notes.
  if (client.id !== meeting.clientId && consultationsIn(state).has(meeting.id)) {
    throw new Refusal({ errorMessage: 'A session that has a health record stays with its client' })
  }
  // The entry and the appointment are changed in place, so the stored lists need no update. The
  // appointment gets its new values before `correctInvoice` receives it, so that the invoice is
  // corrected from the new session and not the old one.
  Object.assign(entry, { billingType, paymentTypeCode })
  correctInvoice(s2c, Object.assign(meeting, session), payment)
  // The status passed is the current one; only the comment is new.
  setStatus(state, meeting, meeting.status, { by, comment: 'Invoice corrected' })
  return meeting
}

/**
 * Here `id` is the appointment's, not the entry's. The status is checked before the ledger is
 * touched, and it becomes "REFUNDED" only after the reversal, which makes a second call fail.
 */
export function reverseManualInvoice(state: State, specialistId: number, id: string, date?: number): void {
  const { meeting } = ownEntry(state, specialistId, ({ meetingId }) => meetingId === id)
  if (meeting.status === 'REFUNDED')
    throw new Refusal({ errorMessage: 'This invoice has been reversed already' })
  reverseAppointment(state, meeting, date)
  setStatus(state, meeting, 'REFUNDED', { by: specialistId })
}

// The response is the appointment's id. The app gets the entry's id, which it needs for an edit,
// from the next route.
manualInvoiceRoutes.post('/rest/v2/appointment/action/createInstantOfflineInvoice', signedIn, async (c) =>
  c.json(saveManualInvoice(c, asSpecialist(c.var.user), await c.req.json()).id),
)

manualInvoiceRoutes.get('/rest/v2/customerInvoice/byAppUuid/:id', signedIn, (c) => {
  const { entry, meeting } = ownEntry(c, c.var.user.id, ({ meetingId }) => meetingId === c.req.param('id'))
  const { id, billingType, paymentTypeCode } = entry
  const { startDate, endDate, clientId, title, description, currency, price } = meeting
  return c.json<ManualInvoice>({
    id,
    billingType,
    paymentTypeCode,
    clientID: clientId!,
    startDate,
    endDate,
    title,
    description,
    currency,
    price,
  })
})

manualInvoiceRoutes.get('/rest/v2/appointment/:id/refundInstantOffline', signedIn, (c) => {
  reverseManualInvoice(c, c.var.user.id, c.req.param('id'))
  return c.json(true)
})
