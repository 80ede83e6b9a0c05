import type { Tick } from '../server/createServer'
import { minute } from '../server/time'
import { sendOfflineCode } from './offlineCode'
import { childrenOf, makeReady, meetingsIn, setStatus } from './records'

const readyBefore = 5 * minute

/**
 * Changes the status of appointments as time passes. Two cases are handled elsewhere: the end of a video session in
 * `backend/video`, and the end of a client's reservation in `backend/booking`.
 */
export const passTime: Tick = (state) => {
  const now = Date.now()
  for (const meeting of meetingsIn(state)) {
    const { status, startDate, endDate } = meeting
    if (startDate - readyBefore > now) continue

    const isAtOffice = meeting.sessionTypeCode === 'Offline'
    const hasParticipants = () =>
      childrenOf(state, meeting).some((child) => /BOOKED|READY/.test(child.status))
    if (status === 'BOOKED' || (status === 'WAITING' && hasParticipants())) {
      makeReady(state, meeting)
      if (isAtOffice) sendOfflineCode(state, meeting)
    } else if (status === 'WAITING' && startDate < now) setStatus(state, meeting, 'EXPIRED')
    else if (status === 'READY' && isAtOffice && endDate < now) setStatus(state, meeting, 'FINISHED')
  }
}
