/*
 * Takes a booking through its two steps when the client pays nothing. Accepting the terms reserves
 * the time through `hold` and returns the appointment's id. The client then sends that id to one
 * of the two booking paths, which check it with `checkBooking` and finish in `bookWithoutPaying`.
 * Without the first step there is no held meeting, and the second step is refused.
 */
import type { CompanyBooking, FreeBooking } from '@/types/booking'
import type { FreeReason } from '../appointments/meeting'
import { meetingFor } from '../appointments/records'
import { sendMessage } from '../messages/records'
import { refuseBlocked } from '../people/blocking'
import type { Person } from '../people/person'
import { signedIn } from '../people/signedIn'
import { textFor } from '../server/localeText'
import { Refusal, routes } from '../server/routes'
import type { State } from '../server/state'
import { choiceById, choiceByStart, hold, type Choice } from './holds'
import { checkBooking, confirmBooking, mailBooking, priceOf } from './rules'

export const bookingRoutes = routes()

/** To accept the terms of a booking, the app sends GET, or POST if the specialist's clinic has terms of its own. */
const methods = ['GET', 'POST']

bookingRoutes.on(methods, '/rest/v2/appointment/:appId/acceptBookingTerms', signedIn, (c) =>
  c.json(acceptTerms(c, c.var.user, choiceById(c, c.var.user, c.req.param('appId')))),
)

bookingRoutes.on(
  methods,
  '/rest/v2/public/bookingWizard/slot/:pemixUrl/:slotStart/acceptBookingTerms',
  signedIn,
  (c) => {
    const choice = choiceByStart(c, c.var.user, c.req.param('pemixUrl'), c.req.param('slotStart'))
    return c.json(acceptTerms(c, c.var.user, choice))
  },
)

function acceptTerms(state: State, client: Person, choice: Choice) {
  if (client.id === choice.specialist.id) throw new Refusal({ errorMessage: 'You can’t book yourself' })
  refuseBlocked(state, choice.specialist.id, client.id)
  // Called only for its refusal; the price is dropped. It must come before `hold`, which changes
  // data, or a client who isn't a subscriber would reserve a subscribers' slot.
  priceOf(state, client, choice)
  return { appUUID: hold(state, client, choice).id }
}

bookingRoutes.post('/rest/v2/appointment/action/bookFree', signedIn, async (c) => {
  const { uuid, sessionTypeCode, bookingMessage } = await c.req.json<FreeBooking>()
  const booking = checkBooking(c, c.var.user, uuid, sessionTypeCode)
  // A meeting that the company pays for is refused here, as it has a path of its own. The message
  // goes out only after the booking succeeds, so a refusal leaves no message behind.
  bookWithoutPaying(c, booking, ['freeMeeting', 'subscription'])
  const to = booking.specialist.id
  if (bookingMessage) sendMessage(c, { from: c.var.user.id, to, asClient: true, text: bookingMessage })
  return c.json(true)
})

bookingRoutes.post('/rest/v2/client/company/book', signedIn, async (c) => {
  const { appointmentUUID, sessionType } = await c.req.json<CompanyBooking>()
  bookWithoutPaying(c, checkBooking(c, c.var.user, appointmentUUID, sessionType), ['companyBenefits'])
  const successMessage = textFor(c)({
    en: 'Your company pays for this meeting. There is nothing more to do.',
    ro: 'Compania dumneavoastră plătește această întâlnire. Nu mai aveți nimic de făcut.',
  })
  return c.json({ successMessage })
})

/**
 * The refusal comes before the first change, so a refused booking keeps both the benefit and the
 * meeting as they were.
 */
function bookWithoutPaying(state: State, booking: ReturnType<typeof checkBooking>, reasons: FreeReason[]) {
  const { meeting, place, freeReason, benefit } = booking
  if (!freeReason || !reasons.includes(freeReason)) {
    throw new Refusal({ errorMessage: 'This meeting isn’t free for you' })
  }
  // Pricing picks only benefits with sessions left, so the count can fall from 1 to 0 but not
  // below. The sponsor stored on the meeting is what `giveBackBenefits` later uses to return the
  // session. A free meeting has no benefit and stores no sponsor.
  if (benefit) benefit.sessionsLeft--
  Object.assign(meeting, {
    sessionTypeCode: place,
    price: 0,
    free: true,
    freeReason,
    sponsor: benefit?.sponsor,
  })
  // Comes last because the mail that it sends reads the place just stored.
  confirmBooking(state, meeting)
}

bookingRoutes.post('/rest/v2/client/resendOnBookingEmail', signedIn, async (c) => {
  // The body is the bare appointment id as text, not JSON. Only the client who asks gets the mail
  // again.
  mailBooking(c, meetingFor(c, await c.req.text(), c.var.user.id), c.var.user)
  return c.json(true)
})
