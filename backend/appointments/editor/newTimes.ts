/*
 * Moves booked appointments by proposal and answer. A proposal overwrites the appointment's period
 * at once and notes in `proposedBy` who made it; the other party then approves, which books it
 * again, or rejects, which cancels it. The earlier time survives only in the history comment, so a
 * rejection can't restore it.
 */
import { timeText } from '../../files/wording'
import { signedIn } from '../../people/signedIn'
import { Refusal, routes } from '../../server/routes'
import type { State } from '../../server/state'
import { canBeEdited, canBeRescheduled } from '../allowed'
import type { Meeting } from '../meeting'
import { deleteOffer, meetingFor, setStatus } from '../records'
import { meetingsAt, refuseOverlap, refuseThePast } from './rules'

/** Either party proposes a new time for a booked appointment, and the other one accepts or rejects it. */
export const newTimeRoutes = routes()

/**
 * Tells the app that nothing has moved yet, and that `confirmReschedule` would delete the listed
 * offers to make room.
 */
const rescheduleWithConflicts = -15

// The three actions differ only if the specialist's own open offers are in the way:
// `confirmReschedule` deletes them, the others stop and list them.
for (const action of ['proposeNewTime', 'reschedule', 'confirmReschedule']) {
  newTimeRoutes.post(`/rest/v2/appointment/action/${action}`, signedIn, async (c) => {
    const { id: by, timezone } = c.var.user
    const timeOf = ({ startDate }: Meeting) => timeText(startDate, timezone)
    const sent = await c.req.json<{ id: string; startDate: string }>()
    const meeting = meetingFor(c, sent.id, by)
    // Whoever has to answer a proposal may also reply with another time. The proposer can't move
    // the appointment again before that.
    if (!canBeRescheduled(meeting) && !awaitsAnswerOf(meeting, by)) {
      throw new Refusal({
        errorMessage: 'It cannot be moved',
        translationKey: 'appointments.cannotBeRescheduled',
      })
    }

    const startDate = new Date(sent.startDate).getTime()
    // The length stays the same: 10:00 to 10:50 moved to 12:00 ends at 12:50. An unreadable date
    // becomes NaN, which `refuseThePast` refuses because NaN is not greater than the current time.
    const period = { startDate, endDate: startDate + meeting.endDate - meeting.startDate }
    refuseThePast(period)

    const inTheWay = meetingsAt(c, meeting.specialistId, period, meeting)
    // Specialists may replace their own offers that nobody has booked. Any other appointment prevents the move.
    refuseOverlap(inTheWay.filter((other) => by !== meeting.specialistId || !canBeEdited(c, other)))
    if (inTheWay.length && action !== 'confirmReschedule') {
      throw new Refusal({
        errorCode: rescheduleWithConflicts,
        errorMessage: inTheWay.map((other) => `${other.title} (${timeOf(other)})`).join(', '),
      })
    }
    for (const offer of inTheWay) deleteOffer(c, offer, { by, comment: 'Gave way to a moved appointment' })

    // Built before `Object.assign` overwrites the start, because it must name the old time.
    const comment = `Moved from ${timeOf(meeting)}`
    setStatus(c, Object.assign(meeting, period, { proposedBy: by }), 'NEW TIME PROPOSED', { by, comment })
    return c.json(true)
  })
}

newTimeRoutes.get('/rest/v2/appointment/:id/:role/approveNewTime', signedIn, (c) => {
  const by = c.var.user.id
  // Comes before `answer`, which clears `proposedBy`. In the other order, a refusal would leave a
  // proposal that either party could approve.
  refuseThePast(meetingFor(c, c.req.param('id'), by))
  setStatus(c, answer(c, c.req.param('id'), by), 'BOOKED', { by, comment: 'New time approved' })
  return c.json(true)
})

newTimeRoutes.get('/rest/v2/appointment/:id/rejectNewTime', signedIn, (c) => {
  const by = c.var.user.id
  // Unlike an approval, a rejection is accepted even after the proposed time has passed.
  setStatus(c, answer(c, c.req.param('id'), by), 'CANCELED', { by, comment: c.req.query('reason') })
  return c.json(true)
})

const awaitsAnswerOf = ({ status, proposedBy }: Meeting, personId: number) =>
  status === 'NEW TIME PROPOSED' && proposedBy !== personId

/**
 * Checks that this person is the one to answer, and ends the proposal. The stored record changes
 * here, so callers must do their own checks first and set the new status right after.
 */
function answer(state: State, id: string, personId: number): Meeting {
  const meeting = meetingFor(state, id, personId)
  if (!awaitsAnswerOf(meeting, personId))
    throw new Refusal({ errorMessage: 'No new time awaits your answer' })
  delete meeting.proposedBy
  return meeting
}
