import { personById } from '../people/records'
import type { State } from '../server/state'
import { takesTime, type Meeting } from './meeting'
import { childrenOf } from './records'

/** Nobody has begun to book it, nor a place in it. */
export const canBeEdited = (state: State, meeting: Meeting) =>
  ['CREATED', 'WAITING'].includes(meeting.status) && !childrenOf(state, meeting).some(takesTime)

export const canBeRescheduled = ({ status, free, places, parentId }: Meeting) =>
  status === 'BOOKED' && !free && !places && !parentId

export const canBeConverted = (state: State, { status, sessionTypeCode, specialistId, parentId }: Meeting) =>
  (status === 'BOOKED' || (status === 'READY' && sessionTypeCode === 'Offline')) &&
  !parentId &&
  personById(state, specialistId).practice?.place === 'Both'
