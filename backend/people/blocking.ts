import { Refusal } from '../server/routes'
import { remember, type State } from '../server/state'
import { fromToday } from '../server/time'

/** An entry is added whenever a specialist blocks or unblocks a client. */
interface ClientChange {
  specialistId: number
  clientId: number
  date: number
  status: 'Active' | 'Blocked'
  comment: string
}

/** The oldest entry comes first. */
export const clientChangesIn = remember((): ClientChange[] => [
  {
    specialistId: 2014,
    clientId: 1341,
    date: fromToday(-2, 9),
    status: 'Blocked',
    comment: 'Insulted me in our last session.',
  },
])

export const changesOf = (state: State, specialistId: number, clientId: number) =>
  clientChangesIn(state).filter((one) => one.specialistId === specialistId && one.clientId === clientId)

export const isBlocked = (state: State, specialistId: number, clientId: number) =>
  changesOf(state, specialistId, clientId).at(-1)?.status === 'Blocked'

/** Throws if the specialist has blocked this client. The error message doesn't give the specialist's reason. */
export function refuseBlocked(state: State, specialistId: number, clientId: number): void {
  if (!isBlocked(state, specialistId, clientId)) return
  throw new Refusal({ errorMessage: 'This specialist doesn’t take your bookings or messages at present' })
}
