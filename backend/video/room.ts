/*
 * Relays messages between the two video windows of one appointment. A window is admitted by its
 * seat's token, which also decides whose side it is on, and after that each message goes to the
 * other side's room. The seats keep the id of a published stream, so the windows may connect in
 * either order.
 */
import { isOver } from '../appointments/meeting'
import { meetingsIn } from '../appointments/records'
import { acceptSocket, Refusal, routes } from '../server/routes'
import { otherThan, parties, videoSessionsIn, windowOf } from './records'

/** Stands in for the video service. It connects the two video windows, which then send picture and sound directly. */
export const roomRoutes = routes()

/**
 * Messages of other types are dropped.
 */
const relayed = ['published', 'subscribe', 'offer', 'answer', 'candidate', 'camera', 'signal']

roomRoutes.get('/_local/video/room/:id', (c) => {
  const id = c.req.param('id')
  // Reads the map directly, because `videoSessionOf` would create a session for an unknown id.
  const seats = videoSessionsIn(c).get(id)?.seats
  const party = seats && parties.find((side) => seats[side].token === c.req.query('token'))
  const isRunning = meetingsIn(c).some((meeting) => meeting.id === id && !isOver(meeting))
  if (!party || !isRunning) throw new Refusal({ errorMessage: 'This token admits to no session' }, 403)

  const partner = windowOf(id, otherThan(party))
  return acceptSocket(c, {
    room: windowOf(id, party),
    oustsWith: 1008,
    opened(reply) {
      // The partner may have published before this window connected, when the relayed message had
      // no one to reach.
      const { streamId } = seats[otherThan(party)]
      if (streamId) reply({ type: 'published', data: streamId })
    },
    received({ type, data }) {
      if (type === 'published') seats[party].streamId = String(data)
      if (relayed.includes(type)) c.env.sockets.send(partner, { type, data })
    },
    closed() {
      // Otherwise a partner who connects later would be told of a stream that has ended.
      seats[party].streamId = undefined
      c.env.sockets.send(partner, { type: 'left' })
    },
  })
})
