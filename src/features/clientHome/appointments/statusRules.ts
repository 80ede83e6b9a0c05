import type { Appointment } from '@/types/appointment'

type Action = 'join' | 'book' | 'view'

const actions = new Map<string, Action>([
  ['READY', 'join'],
  ['STARTED', 'join'],
  ['WAITING', 'book'],
  ['BOOKING IN PROGRESS', 'book'],
])

/** The one thing to do with an appointment. While its payment is under way, nobody should pay again. */
export function actionFor({ status, canBeBooked }: Pick<Appointment, 'status' | 'canBeBooked'>): Action {
  const action = actions.get(status) ?? 'view'
  return action === 'book' && canBeBooked === false ? 'view' : action
}

const dotColors: [color: string, words: string[]][] = [
  ['grey-700', ['CANCELLED']],
  ['emerald', ['BOOKED', 'READY', 'STARTED']],
  ['honey-yellow', ['WAITING', 'BOOKING', 'NEW']],
]

/** Any word of the status decides. */
export const dotColorFor = (status: string) =>
  dotColors.find(([, words]) => status.split(' ').some((word) => words.includes(word)))?.[0]
