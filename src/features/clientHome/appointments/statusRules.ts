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
 * What the client can do with an appointment. It can't be booked again while it is being paid, nor joined by video if
 * it is at the office.
 */
export function actionFor({ status, sessionTypeCode, canBeBooked }: Facts): Action {
  const action = actions.get(status) ?? 'view'
  const isImpossible = action === 'book' ? canBeBooked === false : sessionTypeCode === 'Offline'
  return isImpossible ? 'view' : action
}

const dotColors = new Map<AppointmentStatus, string>([
  ['CANCELED', 'grey-700'],
  ['CANCELLED', 'grey-700'],
  ['BOOKED', 'emerald'],
  ['READY', 'emerald'],
  ['STARTED', 'emerald'],
  ['WAITING', 'honey-yellow'],
  ['BOOKING IN PROGRESS', 'honey-yellow'],
  ['NEW TIME PROPOSED', 'honey-yellow'],
])

export const dotColorFor = (status: AppointmentStatus) => dotColors.get(status)
