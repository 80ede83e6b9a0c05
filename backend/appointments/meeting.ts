import { freeMeetingsFor } from '@/core/formats/freeMeetings'
import type { AppointmentStatus } from '@/types/appointmentStatus'
import type { SessionTypeCode } from '@/types/slot'
import { minute } from '../server/time'

export type FreeReason = 'freeMeeting' | 'companyBenefits' | 'subscription'

/** Epoch milliseconds. */
export interface Period {
  startDate: number
  endDate: number
}

/** The back end's only record of an appointment. The replies to both parties are made from it. */
export interface Meeting extends Period {
  id: string
  title: string
  description?: string
  status: AppointmentStatus
  specialistId: number
  /** The client for whom the appointment is. Missing while any client can book the appointment. */
  clientId?: number
  /** Only the client in `clientId` may book the appointment. */
  isPrivate?: boolean
  /** The specialist started the session at once, without a booking. */
  isInstant?: boolean
  /** The id of the group meeting, if this record is one participant's place in it. */
  parentId?: string
  /** How many can take part in a group meeting. */
  places?: number
  /** The person who proposed the appointment's current time, until the other party has answered. */
  proposedBy?: number
  sessionTypeCode: SessionTypeCode
  billingLegal?: number
  serviceType?: string
  price: number
  currency: string
  free?: boolean
  freeReason?: FreeReason
  /** The client's payment is still being confirmed. */
  awaitsPayment?: boolean
  /** The code of the company or clinic that paid for the session as a benefit. */
  sponsor?: string
  /** A code that the client gives to the specialist at the office, to prove that they have met. */
  offlineCode?: string
  /** The client's rating: the stars for each question, by the question's id, and a comment. */
  rating?: { stars: Record<number, number>; comment: string }
  /** How much the session dealt with each speciality (by id), from 0 to 10. The specialist enters this afterwards. */
  tags?: Record<number, number>
  /** All changes to the appointment, the oldest first. */
  audit: AuditEntry[]
}

export interface AuditEntry extends Cause {
  date: number
  status: AppointmentStatus
}

/** Who made a change, and why. Without `by`, it happened automatically. */
export interface Cause {
  by?: number
  comment?: string
}

export const partiesOf = ({ specialistId, clientId }: Meeting) =>
  clientId ? [specialistId, clientId] : [specialistId]

/** An open offer is an appointment that a specialist offers to all clients. */
export const isOpenOffer = ({ status, clientId }: Meeting) => status === 'WAITING' && !clientId

const held: AppointmentStatus[] = ['TERMS ACCEPTED', 'BOOKING IN PROGRESS', 'AWAITING VALIDATION']

/** A held appointment is reserved for a client who has begun to book it. */
export const isHeld = ({ status }: Meeting) => held.includes(status)

export const isUnbooked = (meeting: Meeting) =>
  meeting.status === 'CREATED' || meeting.status === 'WAITING' || isHeld(meeting)

export const closed: AppointmentStatus[] = ['CLOSED', 'AUTO CLOSED', 'FORCE CLOSED', 'PAID']

/** A closed appointment has taken place. */
export const isClosed = ({ status }: Meeting) => closed.includes(status)

const givenUp: AppointmentStatus[] = ['CANCELED', 'DELETED', 'EXPIRED', 'REFUNDED']

export const blocksTime = ({ status }: Meeting) => !givenUp.includes(status)

export const isOver = (meeting: Meeting) =>
  meeting.endDate <= Date.now() || isClosed(meeting) || !blocksTime(meeting)

/** How many of the specialist's free meetings the appointment uses up. */
export const freeMeetingsOf = ({ free, startDate, endDate }: Period & Pick<Meeting, 'free'>) =>
  free ? freeMeetingsFor((endDate - startDate) / minute) : 0

export const overlaps = (one: Period, other: Period) =>
  one.startDate < other.endDate && other.startDate < one.endDate
