/*
 * Turns a stored meeting into the row that one of its parties sees. `rowOf` fills in the fields
 * common to both, then spreads in those from `forSpecialist` or `forClient`, depending on whether
 * the reader is the meeting's specialist. The status lists decide several of the flags that tell
 * the app what to offer. Some flags also depend on the current time, so a row describes only the
 * moment of the request.
 */
import type { Appointment } from '@/types/appointment'
import type { AppointmentStatus } from '@/types/appointmentStatus'
import { nameOf, photoOf } from '../../people/person'
import { personById } from '../../people/records'
import type { State } from '../../server/state'
import { canBeConverted, canBeEdited, canBeRescheduled } from '../allowed'
import { closed, type Meeting } from '../meeting'
import { childrenOf } from '../records'

/**
 * A code that isn't listed here is shown as it stands, such as `Online`.
 */
const typeNames: Record<string, string> = { Both: 'Online or offline', Instant_Offline: 'Instant offline' }

const bookable: AppointmentStatus[] = ['WAITING', 'TERMS ACCEPTED', 'BOOKING IN PROGRESS']
const over: AppointmentStatus[] = [...closed, 'REFUNDED']
/**
 * Cancelled and expired appointments are missing on purpose of the check in `rowOf`: they get
 * neither online nor offline details.
 */
const begun: AppointmentStatus[] = ['READY', 'STARTED', 'FINISHED', ...over]

/** Describes an appointment to one of its two parties. The row names only the other party. */
export function rowOf(state: State, meeting: Meeting, readerId: number): Appointment {
  const { id, status, sessionTypeCode, clientId, parentId, places, free = false } = meeting
  // A group meeting's own record has no client, so it never has papers; each participant's place
  // can. The session type then picks one of two flags: the finished sample `office-visit` gets
  // `canEnterOfflineDetails`, not `canSeeOnlineDetails`.
  const hasPapers = !!clientId && begun.includes(status)
  return {
    id,
    title: meeting.title,
    desc: meeting.description,
    sd: meeting.startDate,
    ed: meeting.endDate,
    status,
    personalStatus: meeting.proposedBy === readerId,
    sessionTypeCode,
    sessionType: typeNames[sessionTypeCode] ?? sessionTypeCode,
    serviceType: meeting.serviceType,
    billingLegal: meeting.billingLegal,
    free,
    price: meeting.price,
    currencyCode: meeting.currency,
    // The app calls an appointment with a `consumerUUID` a private meeting, which a place in a group isn't.
    consumerUUID: clientId && !parentId ? personById(state, clientId).uuid : undefined,
    isOne2many: !!places,
    participants: places,
    canBeRescheduled: canBeRescheduled(meeting),
    alreadyReviewed: !!meeting.rating,
    canSeeOnlineDetails: hasPapers && sessionTypeCode !== 'Offline',
    canEnterOfflineDetails: hasPapers && sessionTypeCode === 'Offline',
    ...(readerId === meeting.specialistId ? forSpecialist : forClient)(state, meeting),
  }
}

function forSpecialist(state: State, meeting: Meeting): Partial<Appointment> {
  // An open offer or a group meeting has no client. The three client fields are then undefined,
  // and JSON leaves them out.
  const client = meeting.clientId ? personById(state, meeting.clientId) : undefined
  return {
    customer: client && nameOf(client),
    consumerID: client?.id,
    photoPath: client && photoOf(client),
    hasChildren: childrenOf(state, meeting).length > 0,
    canBeEdited: canBeEdited(state, meeting),
  }
}

function canBeBooked({ status, startDate, awaitsPayment }: Meeting) {
  // A held appointment stays bookable, so a client who has begun can go on. Once the start has
  // passed or a payment is being confirmed, it no longer is.
  return bookable.includes(status) && startDate > Date.now() && !awaitsPayment
}

function forClient(state: State, meeting: Meeting): Partial<Appointment> {
  // The rating flag below tests whether a rating exists, not what it holds: the sample
  // `first-consultation` has no stars and an empty comment, yet can't be rated again.
  const specialist = personById(state, meeting.specialistId)
  return {
    specialist: nameOf(specialist),
    providerID: specialist.id,
    photoPath: photoOf(specialist),
    specialistPhoto: photoOf(specialist),
    mainSpecialty: specialist.practice?.profession,
    pemixURL: specialist.practice?.pemixUrl,
    canBeEdited: false,
    canBeConverted: canBeConverted(state, meeting),
    canBeBooked: canBeBooked(meeting),
    canBeRated: over.includes(meeting.status) && !meeting.rating,
  }
}
