import { isClosed, type Meeting } from '../appointments/meeting'
import { meetingFor, setStatus } from '../appointments/records'
import { mail } from '../people/mail'
import { signedIn } from '../people/signedIn'
import { Refusal, routes } from '../server/routes'
import { remember, type State } from '../server/state'
import { invoicesAbout } from './ledger'

export const moneyBackRoutes = routes()

/** The clients' reasons for asking for a refund, by the appointment's id. */
const requestsIn = remember(() => new Map<string, string>())

/** A client can ask for a refund once, after a session that was paid in the app. */
export function canGetMoneyBack(state: State, meeting: Meeting): boolean {
  const { s2c, q2c, refund } = invoicesAbout(state, meeting.id)
  const wasPaidHere = !!(s2c ?? q2c) && meeting.sessionTypeCode !== 'Instant_Offline'
  return wasPaidHere && !refund && isClosed(meeting) && !requestsIn(state).has(meeting.id)
}

moneyBackRoutes.post('/rest/v2/appointment/info/requestMoneyBack', signedIn, async (c) => {
  const { user } = c.var
  const { id, data: reason } = await c.req.json<{ id: string; data?: string }>()
  const meeting = meetingFor(c, id, user.id)
  if (meeting.clientId !== user.id || !canGetMoneyBack(c, meeting)) {
    throw new Refusal({ errorMessage: 'The money for this appointment can’t be asked back (any more)' })
  }
  if (!reason?.trim()) throw new Refusal({ translationKey: 'analytics.fillInMotivation' })

  // The reason isn't stored in the appointment's history, because the specialist can read the history, too.
  requestsIn(c).set(meeting.id, reason)
  setStatus(c, meeting, meeting.status, { by: user.id, comment: 'Asked for the money back' })
  mail(c, user, `We have received your request to get the money for "${meeting.title}" back.`)
  return c.json(true)
})
