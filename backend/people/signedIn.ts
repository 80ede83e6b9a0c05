import type { Context } from 'hono'
import { createMiddleware } from 'hono/factory'
import type { BackendEnv, Call } from '../server/routes'
import type { Account } from './person'
import { accountsIn } from './records'

/** Returns the account that has sent the request, or nothing for a visitor. */
export const currentUser = (c: Call): Account | undefined =>
  accountsIn(c).find(
    ({ uuid, status, lastSession }) =>
      uuid === c.var.sessionOwner &&
      (status === 'active' || (lastSession === c.var.token && c.req.method === 'GET')),
  )

/** Middleware for routes that only signed-in users may call. It stores the user's account in `c.var.user`. */
export const signedIn = createMiddleware<BackendEnv & { Variables: { user: Account } }>(
  async (c, next): Promise<Response | void> => {
    const account = currentUser(c)
    if (!account) {
      // Ends the session of a deleted account. Otherwise the login page would find the user still signed in, and lead
      // back to the app.
      c.env.sessions.end(c.var.token)
      return noSession(c)
    }
    c.set('user', account)
    await next()
  },
)

/** The app knows two replies for a missing session. Newer services send JSON, older ones send a fixed text. */
export const noSession = (c: Context) =>
  c.req.path.startsWith('/rest/v2/') ? c.json({ nosessionjspfile: true }) : c.text('Please relog !', 403)
