/*
 * Signs people in and out. A login decodes the Basic header, looks up the account, compares the
 * password and leaves the rest to `startSession`, which social login also uses. The session token
 * goes out twice, in a cookie and in the reply, and logging out ends the session and removes the
 * cookie.
 */
import type { Context } from 'hono'
import { deleteCookie, setCookie } from 'hono/cookie'
import { Refusal, routes, type BackendEnv } from '../../server/routes'
import type { Account } from '../person'
import { accountByEmail } from '../records'
import { signedIn, currentUser } from '../signedIn'

export const sessionRoutes = routes()

sessionRoutes.get('/rest/v2/public/islogged', (c) => c.json(!!currentUser(c)))

sessionRoutes.post('/Auth/login', async (c) => {
  const { username, password } = credentials(c.req.header('Authorization'))
  const account = accountByEmail(c, username)
  // An unknown address passes this check with `account` undefined, and `startSession` then refuses
  // it with 405. An account without a password fails here, since `credentials` never returns an
  // empty one.
  if (account && account.password !== password) {
    throw new Refusal({ errorMessage: 'User and password do not match' }, 403)
  }
  return startSession(c, account)
})

/** Starts the session for every way of signing in. Accounts that are inactive or suspended are refused. */
export async function startSession(c: Context<BackendEnv>, account: Account | undefined): Promise<Response> {
  if (!account) throw new Refusal({ errorMessage: 'Wrong user or password' }, 405)
  if (account.status === 'inactive') throw new Refusal({ errorMessage: 'The account is not active' }, 423)
  if (account.status === 'suspended') throw new Refusal({ errorMessage: 'The account is suspended' }, 428)

  const SSOcookie = await c.env.sessions.start(account.uuid)
  setCookie(c, 'SSOcookie', SSOcookie, { httpOnly: true, sameSite: 'Lax', path: '/' })
  return c.json({ SSOcookie, role: account.roles })
}

sessionRoutes.get('/Auth/logout', (c) => {
  c.env.sessions.end(c.var.token)
  // The path must match the one given to `setCookie`, or the browser keeps the cookie.
  deleteCookie(c, 'SSOcookie', { path: '/' })
  const asPage = c.req.header('Accept')?.includes('text/html')
  return asPage ? c.redirect('/') : c.json(true)
})

sessionRoutes.get('/Auth/user/roles', signedIn, (c) => c.json(c.var.user.roles))

/** Reads the name and password of Basic authentication. The app encodes them with `btoa`, so `atob` is enough. */
function credentials(header = '') {
  const [, encoded] = /^Basic (.+)$/.exec(header) ?? []
  if (!encoded) throw new Refusal({ errorCode: 'NO_CREDENTIALS' }, 403)
  const [username = ''] = decode(encoded).split(':', 1)
  const password = decode(encoded).slice(username.length + 1)
  if (!username) throw new Refusal({ errorCode: 'NO_USERNAME' }, 403)
  if (!password) throw new Refusal({ errorCode: 'NO_PASSWORD' }, 403)
  return { username, password }
}

/**
 * `atob` throws if the text isn't valid base64, and the caller should get a refusal instead.
 */
function decode(encoded: string) {
  try {
    return atob(encoded)
  } catch {
    throw new Refusal({ errorCode: 'NO_CREDENTIALS' }, 403)
  }
}
