import { Hono, type Context } from 'hono'
import type { ApiErrorBody } from '@/core/requests/request'
import type { SocketListener } from './sockets'
import type { State } from './state'

export interface BackendEnv {
  Bindings: State['env'] & {
    /** Only there while the request wants to open a socket. */
    upgrade?: (listener: SocketListener) => void
  }
  Variables: {
    /** The caller's session token, and the id for which that session was started. */
    token: string
    sessionOwner?: string
  }
}

/** A subject's list of requests. Each is written with its full path, as the browser's network list shows it. */
export const routes = () => new Hono<BackendEnv>({ strict: false })

export type Routes = ReturnType<typeof routes>

/** The `c` of any route, for the functions that routes share. */
export type Call = State & Pick<Context<BackendEnv>, 'req' | 'var' | 'env'>

/** Thrown by a route, it becomes the reply. */
export class Refusal extends Error {
  constructor(
    readonly body: ApiErrorBody,
    readonly status: 400 | 403 | 404 | 405 | 406 | 418 | 423 | 428 = 400,
  ) {
    super(`Refused with status ${status}`)
  }
}

/** The reply of a GET route that is a socket's address. Any other reply refuses the socket. */
export function acceptSocket(c: Call, listener: SocketListener): Response {
  if (!c.env.upgrade) throw new Refusal({ errorMessage: 'This is the address of a socket' })
  c.env.upgrade(listener)
  return new Response()
}
