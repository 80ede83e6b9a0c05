import type { HeartbeatResult } from '@/types/videoSession'
import { isOver } from '../appointments/meeting'
import { setStatus } from '../appointments/records'
import { signedIn } from '../people/signedIn'
import { acceptSocket, Refusal, routes } from '../server/routes'
import type { SocketListener, SocketMessage } from '../server/sockets'
import type { State } from '../server/state'
import { heartbeatOf, otherThan } from './records'
import { checkEntry, placeOf, type Place } from './rules'

export const heartbeatRoutes = routes()

heartbeatRoutes.get('/rest/wsock/pemixWebSocket/:id', signedIn, (c) =>
  acceptSocket(c, listenTo(c, placeOf(c, c.req.param('id'), c.var.user))),
)

const PROTOCOL_ERROR = 1002
const SIGNED_IN_ELSEWHERE = 1008

const accepted: HeartbeatResult = { errorCode: 0 }
const refused = (errorMessage: string): HeartbeatResult => ({ errorCode: -1, errorMessage })

/** The content of a message. Which of these fields it has depends on the message's type. */
type Data = { data?: string; info?: string; stream?: string; on?: boolean } | undefined

function listenTo(state: State, place: Place): SocketListener {
  const { meeting, party, user, session, seat } = place
  const { sockets } = state.env
  const own = heartbeatOf(meeting.id, party)
  const partner = heartbeatOf(meeting.id, otherThan(party))
  const partnerSeat = session.seats[otherThan(party)]
  const note = (text?: string) => void session.log.push(`${party}: ${text}`)
  let hasJoined = false

  function join(): HeartbeatResult {
    try {
      checkEntry(place)
    } catch (error) {
      if (!(error instanceof Refusal)) throw error
      return {
        errorCode: -1,
        type: 'Refusal',
        translationKey: isOver(meeting) ? 'meetingExpired' : 'notAllowedToJoin',
      }
    }
    hasJoined = true
    if (meeting.status !== 'STARTED') setStatus(state, meeting, 'STARTED', { by: user.id })
    return accepted
  }

  function askToClose(): HeartbeatResult {
    if (!hasJoined || isOver(meeting)) return refused('This meeting is not running')
    seat.asksToClose = true
    return accepted
  }

  /** Answers the other participant's request to close the meeting. */
  function answer(agrees: boolean): HeartbeatResult {
    if (!hasJoined || !partnerSeat.asksToClose) return refused('Nobody has asked to close this meeting')
    partnerSeat.asksToClose = false
    // If both participants ask to close the meeting, both can agree, but only the first "yes" closes it.
    if (agrees && meeting.status === 'STARTED') setStatus(state, meeting, 'CLOSED', { by: user.id })
    return accepted
  }

  /** What to do with each type of message. The sender gets the returned message as its reply. */
  const handlers = new Map<string, (data: Data) => SocketMessage | void>(
    Object.entries({
      heartbeat: () => (seat.isIgnored ? undefined : { type: 'heartbeat' }),
      [party === 'provider' ? 'start' : 'join']: () => ({ type: 'joinAppointment', data: join() }),
      partnerStatus: (data: Data) => void sockets.send(partner, { type: 'partnerStatus', data }),
      sendCloseRequest: () => ({ type: 'sendCloseRequest', data: askToClose() }),
      answerCloseRequest(data: Data) {
        const agrees = data?.data === 'yes'
        return { type: `answerCloseRequest${agrees ? 'YES' : 'NO'}`, data: answer(agrees) }
      },
      recordStreamEvent: (data: Data) => note(data?.info ?? `${data?.stream} ${data?.on ? 'on' : 'off'}`),
      // A page whose video has failed reports it, and then waits until the server closes its socket.
      userDisconnected(data: Data) {
        note(data?.data)
        sockets.close(own, PROTOCOL_ERROR)
      },
    }),
  )

  return {
    room: own,
    oustsWith: SIGNED_IN_ELSEWHERE,
    opened(reply) {
      seat.isIgnored = false
      if (sockets.send(partner, { type: 'appDetails' })) reply({ type: 'appDetails' })
    },
    received({ type, data }, reply) {
      const message = handlers.get(type)?.(data as Data)
      if (message) reply(message)
    },
  }
}
