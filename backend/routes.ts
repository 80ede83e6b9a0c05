import { Hono, type Context } from 'hono'
import { createMiddleware } from 'hono/factory'
import type { ApiErrorBody } from '@/core/requests/request'
import type { Account } from './seed/accounts'
import type { Sessions } from './sessions'
import type { Sockets } from './sockets'
import type { State } from './state'

export interface BackendEnv {
  Variables: {
    state: State
    sessions: Sessions
    sockets: Sockets
    /** The caller's session token, and whose it is. */
    token: string
    account?: Account
  }
}

/** A subject's list of requests. Each is written with its full path, as the browser's network list shows it. */
export const routes = () => new Hono<BackendEnv>({ strict: false })

/** Thrown by a route, it becomes the reply. */
export class Refusal extends Error {
  constructor(
    readonly body: ApiErrorBody,
    readonly status: 400 | 403 | 405 | 406 | 418 | 423 | 428 = 400,
  ) {
    super(`Refused with status ${status}`)
  }
}

/** Stands before what only a signed-in user may ask; the route then finds the account in `c.var.user`. */
export const signedIn = createMiddleware<BackendEnv & { Variables: { user: Account } }>(
  async (c, next): Promise<Response | void> => {
    const { account } = c.var
    if (!account) return noSession(c)
    c.set('user', account)
    await next()
  },
)

/** The newer services mark a reply, the others refuse with a fixed text. */
const noSession = (c: Context) =>
  c.req.path.startsWith('/rest/v2/') ? c.json({ nosessionjspfile: true }) : c.text('Please relog !', 403)
