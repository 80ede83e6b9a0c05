import type { AppointmentStatus } from '@/types/appointmentStatus'
import type { SessionTypeCode } from '@/types/slot'

export type FreeReason = 'freeMeeting' | 'companyBenefits' | 'subscription'

/** Epoch milliseconds. */
export interface Period {
  startDate: number
  endDate: number
}

/** An appointment's one record. What each party is told of it is made from this. */
export interface Meeting extends Period {
  id: string
  title: string
  description?: string
  status: AppointmentStatus
  specialistId: number
  /** Who holds it, has booked it or is offered it in private. */
  clientId?: number
  /** Only that client may book it. */
  isPrivate?: boolean
  /** The specialist has started it on the spot. */
  isInstant?: boolean
  /** The group meeting of which this is one participant's place. */
  parentId?: string
  /** How many can take part in a group meeting. */
  places?: number
  /** Who has moved it to its present time, while the other party hasn't answered. */
  proposedBy?: number
  sessionTypeCode: SessionTypeCode
  billingLegal?: number
  serviceType?: string
  price: number
  currency: string
  free?: boolean
  freeReason?: FreeReason
  /** The client has paid, and the money is under way. */
  awaitsPayment?: boolean
  /** The code of the company or clinic whose benefit has paid. */
  sponsor?: string
  /** What the client was sent, to prove a meeting at the office. */
  offlineCode?: string
  /** The client's stars by question, and the words with them. */
  rating?: { stars: Record<number, number>; comment: string }
  /** The specialist's intensities by speciality. */
  tags?: Record<number, number>
  /** The oldest comes first. */
  audit: AuditEntry[]
}

export interface AuditEntry extends Cause {
  date: number
  status: AppointmentStatus
}

/** Who made a change (nobody, when time did), and why. */
export interface Cause {
  by?: number
  comment?: string
}

export const partiesOf = ({ specialistId, clientId }: Meeting) =>
  clientId ? [specialistId, clientId] : [specialistId]

/** Any client may book it. */
export const isOpenOffer = ({ status, clientId }: Meeting) => status === 'WAITING' && !clientId

const held: AppointmentStatus[] = ['TERMS ACCEPTED', 'BOOKING IN PROGRESS', 'AWAITING VALIDATION']

/** A client has begun to book it, and it is kept for her. */
export const isHeld = ({ status }: Meeting) => held.includes(status)

export const isUnbooked = (meeting: Meeting) =>
  meeting.status === 'CREATED' || meeting.status === 'WAITING' || isHeld(meeting)

export const closed: AppointmentStatus[] = ['CLOSED', 'AUTO CLOSED', 'FORCE CLOSED', 'PAID']

/** It has taken place. */
export const isClosed = ({ status }: Meeting) => closed.includes(status)

const givenUp: AppointmentStatus[] = ['CANCELED', 'DELETED', 'EXPIRED', 'REFUNDED']

/** Nothing else can be at its time. */
export const takesTime = ({ status }: Meeting) => !givenUp.includes(status)

export const overlaps = (one: Period, other: Period) =>
  one.startDate < other.endDate && other.startDate < one.endDate
