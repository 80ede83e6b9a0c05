/*
 * Answers the requests with which a user enters, times and leaves a video session. Each handler
 * first calls `placeOf`, which finds the session and refuses people without a role in it. A client
 * who needs an SMS code gets it from `joinAppointment` and returns it to `checkJoinCode`, and only
 * then does `videoData` hand out the token. The code and its check are kept on the participant's
 * seat.
 */
import type { AppointmentTimes, VideoSessionTokens } from '@/types/videoSession'
import { newCode, send } from '../local/outbox'
import { nameOf } from '../people/person'
import { personById } from '../people/records'
import { signedIn } from '../people/signedIn'
import { Refusal, routes } from '../server/routes'
import { otherThan, demoSettingsIn } from './records'
import { checkEntry, checkTime, needsCode, personIdOf, placeOf } from './rules'

export const videoRoutes = routes()

const oldBrowsers = ['Chrome/49.', 'Firefox/52.', 'Safari/10.']
const allBrowsers = ['Chrome', 'Firefox', 'Safari', 'Edge', 'Opera', 'Vivaldi']

videoRoutes.get('/rest/v2/public/opentokUnsupportedBrowsers', (c) =>
  c.json(demoSettingsIn(c).isEveryBrowserUnsupported ? allBrowsers : oldBrowsers),
)

videoRoutes.post('/rest/v2/appointment/action/startAppointment', signedIn, async (c) => {
  const { code: id } = await c.req.json<{ code: string }>()
  // Only checks that the meeting can start. Its status becomes STARTED later, when a participant
  // joins over the heartbeat socket.
  checkTime(placeOf(c, id, c.var.user, 'provider').meeting)
  return c.json(true)
})

videoRoutes.post('/rest/v2/appointment/action/joinAppointment', signedIn, async (c) => {
  const { code: id } = await c.req.json<{ code: string }>()
  const place = placeOf(c, id, c.var.user, 'customer')
  checkTime(place.meeting)
  if (!needsCode(place)) return c.json('NO_TWO_FACTOR_AUTHENTICATION')

  const { phoneCountryCode = '', phoneNumber = '' } = place.user.contact ?? {}
  // Builds an international number: "+40" and "0712" become "+40712". Only the plus sign and its
  // digits are taken from the country code, and one leading zero is cut from the number.
  const to = (/\+\d+/.exec(phoneCountryCode) ?? '') + phoneNumber.replace(/^0/, '')
  const code = newCode()
  // Asking again replaces the old code and also withdraws an earlier successful check.
  Object.assign(place.seat, { code, isCodeChecked: false })
  send(c, { kind: 'sms', to, text: 'Your code for the video session is', code })
  return c.json(to)
})

/** Only the newest SMS code is valid, and only once. */
videoRoutes.post('/rest/v2/appointment/action/checkJoinCode', signedIn, async (c) => {
  const [code, id] = await c.req.json<string[]>()
  const { seat } = placeOf(c, id, c.var.user, 'customer')
  // Without the first condition, a seat with no pending code would depend on the comparison alone.
  // A wrong entry leaves the code in place, so the user can try again.
  if (!seat.code || String(code).trim() !== seat.code)
    throw new Refusal({ translationKey: 'generic.wrongCodeTryAgain' })
  Object.assign(seat, { code: undefined, isCodeChecked: true })
  return c.json(true)
})

videoRoutes.get('/rest/v2/appointment/:id/videoData/:party', signedIn, (c) => {
  const place = placeOf(c, c.req.param('id'), c.var.user, c.req.param('party'))
  checkEntry(place)
  const { meeting, party, seat } = place
  // A meeting may lack a person on the other side. Its title then serves as the partner's name.
  const partnerId = personIdOf(meeting, otherThan(party))
  return c.json<VideoSessionTokens>({
    apiKey: 'local',
    sessionId: meeting.id,
    token: seat.token,
    partnerName: partnerId ? nameOf(personById(c, partnerId)) : meeting.title,
  })
})

videoRoutes.get('/rest/v2/appointment/:id/times', signedIn, (c) => {
  const { startDate, endDate } = placeOf(c, c.req.param('id'), c.var.user).meeting
  return c.json<AppointmentTimes>({
    start: startDate,
    duration: endDate - startDate,
    extra: 0,
    now: Date.now(),
  })
})

videoRoutes.post('/rest/v2/appointment/action/disconnect', signedIn, async (c) => {
  const { id, data } = await c.req.json<{ id: string; data: string }>()
  const { session, party } = placeOf(c, id, c.var.user)
  session.log.push(`${party}: ${data}`)
  return c.json(true)
})
