import type { Appointment } from '@/types/appointment'
import type { AppointmentStatus } from '@/types/appointmentStatus'

type Action = 'join' | 'book' | 'view'

const actions = new Map<AppointmentStatus, Action>([
  ['READY', 'join'],
  ['STARTED', 'join'],
  ['WAITING', 'book'],
  ['BOOKING IN PROGRESS', 'book'],
])

type Facts = Pick<Appointment, 'status' | 'sessionTypeCode' | 'canBeBooked'>

/**
 * The one thing to do with an appointment. While its payment is under way, nobody should pay again; one at the office
 * has no video session to join.
 */
export function actionFor({ status, sessionTypeCode, canBeBooked }: Facts): Action {
  const action = actions.get(status) ?? 'view'
  const isImpossible = action === 'book' ? canBeBooked === false : sessionTypeCode === 'Offline'
  return isImpossible ? 'view' : action
}

type Word<Text extends string> = Text extends `${infer First} ${infer Rest}` ? First | Word<Rest> : Text

const dotColors: Record<string, string> = {
  CANCELLED: 'grey-700',
  BOOKED: 'emerald',
  READY: 'emerald',
  STARTED: 'emerald',
  WAITING: 'honey-yellow',
  BOOKING: 'honey-yellow',
  NEW: 'honey-yellow',
} satisfies Partial<Record<Word<AppointmentStatus>, string>>

/** Any word of the status decides. */
export const dotColorFor = (status: AppointmentStatus) =>
  status
    .split(' ')
    .map((word) => dotColors[word])
    .find(Boolean)
