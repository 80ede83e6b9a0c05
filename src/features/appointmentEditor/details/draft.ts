import { durationHHmm } from '@/core/formats/dates'
import type { Appointment, AppointmentSaveBody } from '@/types/appointment'
import { minute, minutesOf, usualDuration } from '../durations'

/** The values of the editor's fields. */
interface Entries {
  /** 0 for a new appointment. */
  id: string | 0
  title: string | null
  desc?: string
  sd: Date
  /** "HH:mm". */
  duration: string
  free: boolean
  /** Null if there is no price yet, or an empty string if the user has emptied the field. */
  price: number | '' | null
  currencyCode: string | null
  /** The code in lower case, such as "online". */
  sessionTypeCode: string | null
  privateMeeting: boolean
  consumerUUID: string | null
  isOne2many: boolean
  participants: number | '' | null
  specialist: string
  billingLegal: number | null
  serviceType: string | null
}

/** The appointment that the user edits: a copy, so the opened appointment stays unchanged. */
export type Draft = Entries & Partial<Omit<Appointment, keyof Entries>>

function nextFullHour(): Date {
  const now = new Date()
  return new Date(now.setHours(now.getHours() + 1, 0, 0, 0))
}

export const newDraft = (start = nextFullHour()): Draft => ({
  id: 0,
  title: null,
  sd: start,
  duration: usualDuration,
  free: false,
  price: null,
  currencyCode: null,
  sessionTypeCode: null,
  privateMeeting: false,
  consumerUUID: '',
  isOne2many: false,
  participants: 2,
  specialist: '',
  billingLegal: null,
  serviceType: null,
})

export const startOf = ({ startDate, sd }: Appointment) => startDate ?? sd

/** The back end may send null for missing fields. They are left out, so that the defaults of `newDraft` stay. */
const heldBy = (opened: Appointment): Partial<Appointment> =>
  Object.fromEntries(Object.entries(opened).filter(([, value]) => value !== null))

export const draftOf = (opened: Appointment): Draft => ({
  ...newDraft(),
  ...heldBy(opened),
  sd: new Date(startOf(opened)),
  duration: durationHHmm(startOf(opened), opened.endDate ?? opened.ed),
  free: !!(opened.free || opened.isFree),
  sessionTypeCode: opened.sessionTypeCode?.toLowerCase(),
  privateMeeting: !!opened.consumerUUID,
})

export function saveBodyOf(draft: Draft): AppointmentSaveBody {
  const { id, title, price, currencyCode, billingLegal, serviceType, participants } = draft
  const sdate = draft.sd.getTime()
  return {
    id,
    title,
    currencyCode,
    billingLegal,
    serviceType,
    sdate,
    edate: sdate + minutesOf(draft.duration) * minute,
    description: draft.desc,
    isFree: draft.free,
    price: typeof price === 'number' ? Math.trunc(price) : null,
    sessionType: draft.sessionTypeCode,
    uuidConsumer: draft.privateMeeting ? draft.consumerUUID : null,
    uuidProvider: draft.specialist,
    participantsNo: draft.isOne2many && participants && participants > 1 ? participants : undefined,
    duration: 0,
    runningAppID: 0,
    idProvider: null,
  }
}

/** When the next appointment starts, if the user goes on to create another one after saving. */
export const startAfter = ({ sdate, edate }: AppointmentSaveBody) =>
  new Date(Math.max(edate, sdate + 30 * minute))
