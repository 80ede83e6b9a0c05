/*
 * Answers what a client's screens ask before and during a booking: which times are open, what they
 * cost this client and how they can be paid. Handlers look up a specialist or a choice and price
 * it for the current user, who may be absent on the public paths. The paths for a single
 * appointment or slot all meet in `detailsOf`, which joins the choice with the specialist's
 * payment terms. Refusals thrown by the lookups or by `priceOf` pass through the handlers
 * uncaught.
 */
import type { BookingAppDetails, BookingClientDetails, BookingSpecialist } from '@/types/booking'
import type { SlotsReply } from '@/types/slot'
import { isUnbooked } from '../appointments/meeting'
import { meetingsIn } from '../appointments/records'
import { offeredSlot, slotsOf } from '../appointments/slots'
import { billingLinesOf } from '../billing/records'
import { nameOf, photoOf, type Specialist } from '../people/person'
import { findSpecialist } from '../people/records'
import { signedIn, currentUser } from '../people/signedIn'
import { Refusal, routes, type Call } from '../server/routes'
import { savedCardsIn } from '../wallet/records'
import { choiceById, choiceByStart, titleOf, type Choice } from './holds'
import { ownPriceOf } from './prices'
import { priceOf } from './rules'
import { paymentTermsOf, platformAccounts } from './seed'

/** Requests of the booking page and the price previews. None of them changes any data. */
export const detailRoutes = routes()

detailRoutes.get('/rest/v2/public/availableSlots/:userID', (c) => {
  const specialist = findSpecialist(c, 'id', c.req.param('userID'))
  if (!specialist) return c.notFound()
  // A missing or unreadable bound becomes NaN and falls back to an open range. The range is
  // half-open: with from=1000 and to=2000, a slot that starts at 1000 is listed and one that
  // starts at 2000 isn't, so adjoining ranges never list a slot twice.
  const from = Number(c.req.query('from')) || 0
  const to = Number(c.req.query('to')) || Infinity
  const client = currentUser(c)
  // Each slot is priced as if it were the next one booked, because pricing doesn't use up a
  // benefit. A client with one session left sees every covered slot marked as free.
  const slots = slotsOf(c, specialist)
    .filter(({ startDate }) => startDate >= from && startDate < to)
    .map((slot) => ({ ...slot, isFreeReason: ownPriceOf(c, client, specialist, slot).freeReason }))
  const { price, currency } = specialist.practice
  return c.json<SlotsReply>({ slots, price, currency })
})

detailRoutes.get('/rest/v2/public/possiblePrice/pemixUrl/:pemixUrl', (c) => {
  const specialist = findSpecialist(c, 'pemixUrl', c.req.param('pemixUrl'))
  // An unknown specialist and one without slots get the same empty list, not a 404. Otherwise the
  // first slot alone stands for the price.
  const [first] = specialist ? slotsOf(c, specialist) : []
  if (!specialist || !first) return c.json({ slots: [] })
  const { price, freeReason } = ownPriceOf(c, currentUser(c), specialist, first)
  return c.json({ slots: [{ ...first, price, free: !!freeReason, isFreeReason: freeReason }] })
})

for (const name of ['app', 'appointment']) {
  detailRoutes.get(`/rest/v2/public/bookingWizard/${name}/:appId`, (c) =>
    c.json(detailsOf(c, choiceById(c, currentUser(c), c.req.param('appId')))),
  )
}

detailRoutes.get('/rest/v2/public/bookingWizard/slot/:pemixUrl/:slotStart/details', (c) =>
  c.json(detailsOf(c, choiceByStart(c, currentUser(c), c.req.param('pemixUrl'), c.req.param('slotStart')))),
)

function detailsOf(c: Call, choice: Choice): BookingAppDetails {
  const { specialist, slot, meeting } = choice
  // A meeting that is past the unbooked stage shows its stored price and reason. Pricing it again
  // could give another answer, since booking may have used up the client's last free session.
  // Anything else is priced now, and `priceOf` throws here if a subscribers' slot isn't covered.
  const { price, freeReason } = meeting && !isUnbooked(meeting) ? meeting : priceOf(c, currentUser(c), choice)
  const currency = slot.currency ?? specialist.practice.currency
  // The slot's currency decides the provider, not the practice's: a EUR slot of a RON practice
  // gets "STR" unless the specialist's own terms name a provider.
  const { provider, takesTransfer } = paymentTermsOf(specialist, currency)
  return {
    ...specialistOf(specialist),
    appUUID: meeting?.id ?? slot.id,
    title: titleOf(choice),
    startDate: slot.startDate,
    endDate: slot.endDate,
    sessionTypeCode: (meeting ?? slot).sessionTypeCode,
    sessionType: slot.sessionTypeCode,
    serviceType: slot.serviceType,
    initialPrice: price,
    currency,
    free: !price,
    isFreeReason: freeReason,
    freeReason,
    clinicName: specialist.practice.clinicCode?.replace(/^./, (letter) => letter.toUpperCase()),
    providerUrl: specialist.practice.pemixUrl,
    paymentProvider: provider,
    transferBankAccounts: takesTransfer && currency === 'RON' ? platformAccounts : [],
    pemixBankAccounts: platformAccounts,
  }
}

const specialistOf = (specialist: Specialist) => ({
  specialist: nameOf(specialist),
  providerPhotoSrc: specialist.photo ? `/rest${photoOf(specialist)}` : '',
  medicalDomain: specialist.practice.domain === 'MEDICAL',
})

detailRoutes.get('/rest/v2/public/bookingWizard/specialist/:pemixUrl', (c) => {
  const specialist = findSpecialist(c, 'pemixUrl', c.req.param('pemixUrl'))
  if (!specialist) throw new Refusal({ errorMessage: 'There is no such specialist' })
  // The office may be missing. The address and the marker are then undefined, and JSON leaves them
  // out.
  const { clinicCode, office } = specialist.practice
  return c.json<BookingSpecialist>({
    ...specialistOf(specialist),
    providerUserId: specialist.id,
    clinic: clinicCode,
    allowOfficePayment: !!paymentTermsOf(specialist).takesCash,
    specialistMapMarker: {
      officeAddress: office?.address,
      marker: office?.lat && office.lng ? { lat: office.lat, lng: office.lng } : undefined,
    },
  })
})

detailRoutes.get('/rest/v2/public/bookingWizard/client/details', signedIn, (c) => {
  const { user } = c.var
  // A client without a saved card gets undefined here, which also turns `payFaster` off.
  const panMasked = savedCardsIn(c).get(user.id)
  return c.json<BookingClientDetails>({
    panMasked,
    payFaster: !!panMasked,
    canBookOffline: !user.isOfficeBanned,
    ...billingLinesOf(c, user),
  })
})

detailRoutes.get('/rest/v2/payments/method/forSpec/:userID', signedIn, (c) => {
  const specialist = findSpecialist(c, 'id', c.req.param('userID'))
  return c.json((specialist && paymentTermsOf(specialist).externalMethods) ?? [])
})

// Replies true only if a company benefit covers the meeting for this user. An unknown meeting or
// another client's meeting gives false, not an error.
detailRoutes.get('/rest/v2/client/company/canBuy/appointment/:appId', signedIn, (c) => {
  const { user } = c.var
  const meeting = meetingsIn(c).find(({ id }) => id === c.req.param('appId'))
  const specialist = findSpecialist(c, 'id', meeting?.specialistId)
  // A meeting without a client counts as the user's own, so an open offer passes this check.
  if (!meeting || !specialist || (meeting.clientId ?? user.id) !== user.id) return c.json(false)
  const { freeReason } = isUnbooked(meeting) ? ownPriceOf(c, user, specialist, offeredSlot(meeting)) : meeting
  return c.json(freeReason === 'companyBenefits')
})
