/*
 * Stores what a specialist enters in the appointment editor, and starts sessions that begin at
 * once. Saving turns the request into checked fields, tests the period and the balance of free
 * meetings, and only then changes the balance and the record, so a refusal leaves both untouched.
 * New and changed offers take the same path and end as WAITING. Clients hear of an offer over the
 * message socket when it is reserved for them or taken away from them.
 */
import type { AppointmentSaveBody } from '@/types/appointment'
import { minPrices } from '../../catalogs/prices'
import { push } from '../../people/messageSocket'
import type { Practice } from '../../people/person'
import { asSpecialist } from '../../people/records'
import { signedIn } from '../../people/signedIn'
import { Refusal, routes } from '../../server/routes'
import { minute } from '../../server/time'
import { canBeEdited } from '../allowed'
import { freeMeetingsOf } from '../meeting'
import { addMeeting, makeReady, meetingFor, setStatus } from '../records'
import { findClient, meetingsAt, refuseOverlap, refuseThePast } from './rules'
import { sessionTypes } from './settings'

/** Specialists create and change appointments, and start instant sessions. */
export const savingRoutes = routes()

savingRoutes.post('/rest/v2/appointment/action/addUpdate', signedIn, async (c) => {
  const specialist = asSpecialist(c.var.user)
  const { id: by, practice } = specialist
  const body = await c.req.json<AppointmentSaveBody>()
  // An id of 0 or none means a new appointment.
  const before = body.id ? meetingFor(c, body.id, by) : undefined
  // A specialist can also be the client in somebody else's appointment, so being a party to it
  // isn't enough.
  if (before && !(before.specialistId === by && canBeEdited(c, before))) {
    throw new Refusal({ errorMessage: 'This appointment can no longer be changed' })
  }

  // Without a client the field is still present as undefined, so `Object.assign` below clears a
  // former client and the offer becomes public.
  const clientId = body.uuidConsumer ? findClient(c, specialist, 'uuid', body.uuidConsumer).id : undefined
  const fields = { ...fieldsOf(body, practice), specialistId: by, clientId, isPrivate: !!clientId }
  refuseThePast(fields)
  // `before` is left out of the search, or an appointment could never be saved again at its own
  // time.
  refuseOverlap(meetingsAt(c, by, fields, before))

  // What the appointment cost before is returned first. With a balance of 0, shortening a free
  // hour (3 free meetings) to a quarter of an hour (1) gives 0 + 3 - 1 = 2.
  const freeMeets = practice.freeMeets + (before ? freeMeetingsOf(before) : 0) - freeMeetingsOf(fields)
  if (freeMeets < 0) throw new Refusal({ translationKey: 'appointments.notEnoughFreeMeetCredits' })
  practice.freeMeets = freeMeets

  // Must be read before `Object.assign` overwrites it.
  const formerClient = before?.clientId
  if (before) setStatus(c, Object.assign(before, fields), 'WAITING', { by, comment: 'Changed' })
  const { id } = before ?? addMeeting(c, { ...fields, status: 'WAITING' }, { by })

  // Passing an offer from one client to another notifies both. Other edits for the same client
  // notify nobody.
  if (clientId !== formerClient) {
    const offer = { appID: id, specialistUrl: practice.pemixUrl }
    if (clientId) push(c, clientId, { type: 'newPrivateAppointmentAdded', data: offer })
    if (formerClient) push(c, formerClient, { type: 'appStatusUpdated' })
  }
  return c.json({ id })
})

savingRoutes.post('/rest/v2/appointment/info/startInstantSession', signedIn, async (c) => {
  const specialist = asSpecialist(c.var.user)
  const { id, data } = await c.req.json<{ id: number; data: { minutes: number } }>()
  // Written as a negation so that a missing or non-numeric duration is refused, too.
  if (!(data.minutes > 0)) throw new Refusal({ translationKey: 'appointments.durationGreaterThan0' })

  const startDate = Date.now()
  const cause = { by: specialist.id }
  // `findClient` runs while the fields are being built, so an unknown client is refused before
  // anything is stored.
  const meeting = addMeeting(
    c,
    {
      title: 'Instant session',
      isInstant: true,
      status: 'BOOKED',
      specialistId: specialist.id,
      clientId: findClient(c, specialist, 'id', id).id,
      startDate,
      endDate: startDate + data.minutes * minute,
      sessionTypeCode: 'Online',
      free: true,
      price: 0,
      currency: specialist.practice.currency,
    },
    cause,
  )
  // Makes the session ready within this request. Otherwise it would stay BOOKED until `passTime`
  // runs next.
  makeReady(c, meeting, cause)
  return c.json(meeting.id)
})

/** Checks the editor's values against the specialist's settings, and turns them into the fields of an appointment. */
function fieldsOf(body: AppointmentSaveBody, practice: Practice) {
  const { title, description, sdate, edate, isFree: free } = body
  // The editor sends the type in lower case: `online` finds the code `Online`. An unknown type
  // gives undefined and is refused below.
  const sessionTypeCode = sessionTypes.find(({ code }) => code.toLowerCase() === body.sessionType)?.code
  const legal = practice.billingLegals.find(({ id }) => id === body.billingLegal)
  const currency = body.currencyCode ?? practice.currency
  const price = free ? 0 : Number(body.price)

  // Only paid appointments need a billing entity, and it must be one of the specialist's own.
  if (!title || !sessionTypeCode || !(free || legal) || !practice.currencies.includes(currency)) {
    throw new Refusal({ translationKey: 'generic.alertCompleteAllMandatory' })
  }
  if (!(edate > sdate)) throw new Refusal({ translationKey: 'appointments.durationGreaterThan0' })
  // `Both` needs an office as much as `Offline` does, since the client may choose to come there.
  if (sessionTypeCode !== 'Online' && !practice.office) {
    throw new Refusal({ translationKey: 'appointments.mandatoryLocation' })
  }
  // The negated comparison also refuses a price that isn't a number. For a currency without a
  // minimum the limit is 0, so only negative prices fail.
  if (!free && !(price >= (minPrices[currency] ?? 0)))
    throw new Refusal({ errorMessage: 'The price is too low' })

  return {
    title,
    description,
    sessionTypeCode,
    free,
    price,
    currency,
    startDate: sdate,
    endDate: edate,
    billingLegal: legal?.id,
    serviceType: body.serviceType ?? undefined,
    places: body.participantsNo,
  }
}
