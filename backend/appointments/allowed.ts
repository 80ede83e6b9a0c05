import { personById } from '../people/records'
import type { State } from '../server/state'
import { blocksTime, type Meeting } from './meeting'
import { childrenOf } from './records'

/** An appointment can be edited until the first client begins to book it. */
export const canBeEdited = (state: State, meeting: Meeting) =>
  ['CREATED', 'WAITING'].includes(meeting.status) && !childrenOf(state, meeting).some(blocksTime)

export const canBeRescheduled = ({ status, free, places, parentId }: Meeting) =>
  status === 'BOOKED' && !free && !places && !parentId

/**
 * Tells whether the client can change the appointment from online to the specialist's office or back. Clients whose
 * company allows no meetings at an office can only change to online.
 */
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
