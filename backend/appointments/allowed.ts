import { personById } from '../people/records'
import type { State } from '../server/state'
import { takesTime, type Meeting } from './meeting'
import { childrenOf } from './records'

/** Nobody has begun to book it, nor a place in it. */
export const canBeEdited = (state: State, meeting: Meeting) =>
  ['CREATED', 'WAITING'].includes(meeting.status) && !childrenOf(state, meeting).some(takesTime)

export const canBeRescheduled = ({ status, free, places, parentId }: Meeting) =>
  status === 'BOOKED' && !free && !places && !parentId

/** From online to the office or back. Whose company allows no meetings at an office can only go back. */
export function canBeConverted(state: State, meeting: Meeting): boolean {
  const { status, sessionTypeCode, specialistId, clientId, parentId } = meeting
  const isAtOffice = sessionTypeCode === 'Offline'
  return (
    (status === 'BOOKED' || (status === 'READY' && isAtOffice)) &&
    !parentId &&
    personById(state, specialistId).practice?.place === 'Both' &&
    (isAtOffice || !clientId || !personById(state, clientId).isOfficeBanned)
  )
}
