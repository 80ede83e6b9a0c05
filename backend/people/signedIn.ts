import type { Context } from 'hono'
import { createMiddleware } from 'hono/factory'
import type { BackendEnv, Call } from '../server/routes'
import type { Account } from './person'
import { accountsIn } from './records'

/** For a request that visitors may send too. */
export const whoAsks = (c: Call): Account | undefined =>
  accountsIn(c).find(
    ({ uuid, status, lastSession }) =>
      uuid === c.var.sessionOwner &&
      (status === 'active' || (lastSession === c.var.token && c.req.method === 'GET')),
  )

/** Stands before what only a signed-in user may ask; the route then finds the account in `c.var.user`. */
export const signedIn = createMiddleware<BackendEnv & { Variables: { user: Account } }>(
  async (c, next): Promise<Response | void> => {
    const account = whoAsks(c)
    if (!account) {
      // While the next page still found a session, it would lead back here.
      c.env.sessions.end(c.var.token)
      return noSession(c)
    }
    c.set('user', account)
    await next()
  },
)

/** The newer services mark a reply, the others refuse with a fixed text. */
export const noSession = (c: Context) =>
  c.req.path.startsWith('/rest/v2/') ? c.json({ nosessionjspfile: true }) : c.text('Please relog !', 403)
