import { acceptSocket, routes } from '../server/routes'
import type { SocketMessage } from '../server/sockets'
import type { State } from '../server/state'
import { signedIn } from './signedIn'

const roomOf = (personId: number) => `messages of ${personId}`

/** Sends a message to every open page of a person. */
export const push = (state: State, personId: number, message: SocketMessage) =>
  void state.env.sockets.send(roomOf(personId), message)

export const messageSocketRoutes = routes()

messageSocketRoutes.get('/rest/wsock/pemixMsgWebSocket', signedIn, (c) =>
  acceptSocket(c, {
    room: roomOf(c.var.user.id),
    received({ type }, reply) {
      if (type === 'ping') reply({ type: 'pong' })
    },
  }),
)
