/*
 * Keeps a socket for each open page of a signed-in user and passes messages between people. Every
 * socket joins a room named after its user, and pushing and closing address that same room, so the
 * sender needs only a person's id.
 */
import { acceptSocket, routes } from '../server/routes'
import { dropped, type SocketMessage } from '../server/sockets'
import type { State } from '../server/state'
import { nameOf } from './person'
import { accountsIn } from './records'
import { signedIn } from './signedIn'

const roomOf = (personId: number) => `messages of ${personId}`

/** Sends a message to every open page of a person. */
export const push = (state: State, personId: number, message: SocketMessage) =>
  void state.env.sockets.send(roomOf(personId), message)

/**
 * Reaches only administrators who have a page open, because `push` works through open sockets.
 */
export function tellAdministrators(state: State, message: SocketMessage): void {
  for (const { id, roles } of accountsIn(state)) if (roles.isAdmin) push(state, id, message)
}

export const cutMessageSocket = (state: State, personId: number) =>
  state.env.sockets.close(roomOf(personId), dropped)

export const messageSocketRoutes = routes()

messageSocketRoutes.get('/rest/wsock/pemixMsgWebSocket', signedIn, (c) =>
  acceptSocket(c, {
    room: roomOf(c.var.user.id),
    // Types other than these three get no answer. A request for validation is passed on only while
    // the user's own record says that one is pending.
    received({ type, data }, reply) {
      if (type === 'ping') reply({ type: 'pong' })
      if (type === 'validReq' && c.var.user.details.providerProfileStatus === 'VALIDATION REQUESTED')
        tellAdministrators(c, { type, data: { from: nameOf(c.var.user) } })
      if (type === 'typing') {
        // The typing user's browser sends the chat partner's id. The chat partner needs the typing user's id instead.
        const { userID, isTyping } = (data ?? {}) as { userID?: unknown; isTyping?: boolean }
        // A missing id becomes NaN, which gives a room that belongs to no account.
        push(c, Number(userID), { type, data: { userID: c.var.user.id, isTyping } })
      }
    },
  }),
)
