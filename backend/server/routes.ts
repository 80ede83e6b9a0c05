import { Hono, type Context } from 'hono'
import type { ApiErrorBody } from '@/core/requests/requestFailure'
import type { SocketListener } from './sockets'
import type { State } from './state'

export interface BackendEnv {
  Bindings: State['env'] & {
    /** Set only if the request wants to open a web socket. */
    upgrade?: (listener: SocketListener) => void
  }
  Variables: {
    /** The caller's session token, and the id of the account for which that session was started. */
    token: string
    sessionOwner?: string
  }
}

/** A list of routes for one subject. Each route has its full path, as shown in the browser's network panel. */
export const routes = () => new Hono<BackendEnv>({ strict: false })

export type Routes = ReturnType<typeof routes>

/** The context `c` that Hono passes to every route, for functions that several routes share. */
export type Call = State & Pick<Context<BackendEnv>, 'req' | 'var' | 'env'>

/** Routes throw a `Refusal` to reply with an error: its body and status are sent to the caller. */
export class Refusal extends Error {
  constructor(
    readonly body: ApiErrorBody,
    readonly status: 400 | 403 | 404 | 405 | 406 | 418 | 423 | 428 = 400,
  ) {
    super(`Refused with status ${status}`)
  }
}

/** A GET route returns this to accept a web socket. If the route returns another reply, the socket is refused. */
export function acceptSocket(c: Call, listener: SocketListener): Response {
  if (!c.env.upgrade) throw new Refusal({ errorMessage: 'This is the address of a socket' })
  c.env.upgrade(listener)
  return new Response()
}
