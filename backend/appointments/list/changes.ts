/*
 * Lets the parties cancel, delete, convert or validate an existing appointment. Each route finds
 * the appointment through `meetingFor`, checks who is asking and in which status it is, and then
 * records the change with `setStatus` or `deleteOffer`. Where the status stays the same,
 * `setStatus` is still called so that the step appears in the history.
 */
import { signedIn } from '../../people/signedIn'
import { Refusal, routes } from '../../server/routes'
import { canBeConverted } from '../allowed'
import { blocksTime, type Meeting } from '../meeting'
import { sendOfflineCode } from '../offlineCode'
import { childrenOf, deleteOffer, meetingFor, setStatus } from '../records'

export const changeRoutes = routes()

/**
 * Takes any value, because conditions may end in an id such as `clientId` and not in a boolean.
 * The assertion lets the compiler rely on the condition afterwards.
 */
function allowOnlyIf(isAllowed: unknown): asserts isAllowed {
  if (!isAllowed) throw new Refusal({ errorMessage: 'This is not possible for this appointment now' })
}

/**
 * FINISHED counts as well, because `passTime` sets it once an office session's end has passed, and
 * the code may be entered after that.
 */
const awaitsCode = ({ sessionTypeCode, status }: Meeting) =>
  sessionTypeCode === 'Offline' && ['READY', 'FINISHED'].includes(status)

changeRoutes.get('/rest/v2/appointment/:id/cancelAppointment', signedIn, (c) => {
  const by = c.var.user.id
  const meeting = meetingFor(c, c.req.param('id'), by)
  // The specialist can cancel any booked appointment that has a client, but the client only a free
  // one.
  allowOnlyIf(
    meeting.status === 'BOOKED' && meeting.clientId && (by === meeting.specialistId || meeting.free),
  )
  setStatus(c, meeting, 'CANCELED', { by, comment: c.req.query('reason') })
  return c.json({})
})

changeRoutes.get('/rest/v2/appointment/:id/delete', signedIn, (c) => {
  const by = c.var.user.id
  const meeting = meetingFor(c, c.req.param('id'), by)
  allowOnlyIf(by === meeting.specialistId && ['WAITING', 'CREATED', 'EXPIRED'].includes(meeting.status))
  // A group meeting can still be WAITING when some of its places are taken, so the status alone
  // doesn't show that nobody has booked.
  allowOnlyIf(!childrenOf(c, meeting).some(blocksTime))
  deleteOffer(c, meeting, { by, comment: c.req.query('reason') })
  return c.json({})
})

changeRoutes.get('/rest/v2/appointment/:id/changeSessionType', signedIn, (c) => {
  const by = c.var.user.id
  const meeting = meetingFor(c, c.req.param('id'), by)
  allowOnlyIf(by === meeting.clientId && canBeConverted(c, meeting))
  // Switched before `setStatus`, whose comment names the new type.
  meeting.sessionTypeCode = meeting.sessionTypeCode === 'Offline' ? 'Online' : 'Offline'
  setStatus(c, meeting, meeting.status, { by, comment: `Changed to ${meeting.sessionTypeCode}` })
  return c.json({})
})

changeRoutes.get('/rest/v2/appointment/:id/regenerateOfflineToken', signedIn, (c) => {
  const by = c.var.user.id
  const meeting = meetingFor(c, c.req.param('id'), by)
  allowOnlyIf(by === meeting.clientId && awaitsCode(meeting))
  sendOfflineCode(c, meeting)
  setStatus(c, meeting, meeting.status, { by, comment: 'Asked for a new validation code' })
  return c.json({})
})

changeRoutes.post('/rest/v2/appointment/action/validateOfflineSession', signedIn, async (c) => {
  const by = c.var.user.id
  const { id, data: code } = await c.req.json<{ id: string; data: string }>()
  const meeting = meetingFor(c, id, by)
  allowOnlyIf(by === meeting.specialistId && awaitsCode(meeting))
  // `String` also accepts a code sent as a number, and spaces around it are ignored. If no code
  // has been stored, nothing matches.
  if (String(code).trim() !== meeting.offlineCode) {
    const errorMessage = 'The code does not match'
    throw new Refusal({
      errorMessage,
      translationKey: 'appointments.badOfflineToken',
      translationParams: [code],
    })
  }
  // CLOSED is not a status that `awaitsCode` accepts, so the same code can't be used a second
  // time.
  setStatus(c, meeting, 'CLOSED', { by, comment: "Validated with the client's code" })
  return c.json({})
})
