/*
 * Joins the routes of all subjects into one app around a state, a session store and a set of
 * sockets, which all requests to one `createBackend` result share. A middleware puts these into
 * each call's context, together with the token and its account, before a route runs. Routes refuse
 * by throwing a `Refusal`, which becomes the reply; other errors are logged and answered with 500.
 * Sockets are assigned by `receiverOf`, which finds accounts in the same way as requests do.
 */
import { getCookie } from 'hono/cookie'
import { captchaRoutes } from './captcha'
import { createLocalRoutes } from './localPage'
import { Refusal, routes } from './routes'
import { accountRoutes } from './routes/account'
import { deviceRoutes } from './routes/device'
import { discoveryRoutes } from './routes/discovery'
import { documentRoutes } from './routes/documents'
import { helpCenterRoutes } from './routes/helpCenter'
import { homeRoutes } from './routes/home'
import { matchingRoutes } from './routes/matching'
import { phoneRoutes } from './routes/phone'
import { productRoutes } from './routes/products'
import { profileRoutes } from './routes/profile'
import { sessionRoutes } from './routes/session'
import { signUpRoutes } from './routes/signUp'
import { signInSlideRoutes } from './routes/signInSlides'
import { socialLoginRoutes } from './routes/socialLogin'
import { surveyRoutes } from './routes/surveys'
import { userRoutes } from './routes/user'
import { welcomeRoutes } from './routes/welcome'
import { createSessions } from './sessions'
import { createSockets, type Socket } from './sockets'
import { createState } from './state'

const subjects = [
  captchaRoutes,
  phoneRoutes,
  sessionRoutes,
  socialLoginRoutes,
  signInSlideRoutes,
  accountRoutes,
  signUpRoutes,
  welcomeRoutes,
  userRoutes,
  deviceRoutes,
  documentRoutes,
  surveyRoutes,
  discoveryRoutes,
  profileRoutes,
  matchingRoutes,
  productRoutes,
  homeRoutes,
  helpCenterRoutes,
]

/**
 * The whole back end behind one `fetch`: Vite's servers mount it, and unit tests call it without a port.
 * Sessions outlive a restart that gives the same `sessionKey`.
 */
export function createBackend({ sessionKey = crypto.randomUUID() as string } = {}) {
  const state = createState()
  const sessions = createSessions(sessionKey)
  const sockets = createSockets()
  // Overwrites the entries of the existing object, because `accountOf`, the middleware and the
  // caller all hold on to that object. Sessions and sockets are left alone.
  const reset = () => void Object.assign(state, createState())

  async function accountOf(token: string) {
    const id = await sessions.accountId(token)
    // A token counts for nothing once its account is missing or no longer active, for example
    // after a reset that removed the account.
    return state.accounts.find(({ details, status }) => details.uuid === id && status === 'active')
  }

  const app = routes()
  app.use(async (c, next) => {
    c.set('state', state)
    c.set('sessions', sessions)
    c.set('sockets', sockets)
    // The header goes before the cookie, and the cookie before the query. `??` skips missing
    // values only, so an empty header still wins and leaves the token empty.
    c.set(
      'token',
      c.req.header('SSOcookie') ?? getCookie(c, 'SSOcookie') ?? c.req.query('explicitAuth') ?? '',
    )
    // A request without a session goes on with an undefined account, so a route that needs one has
    // to check for it.
    c.set('account', await accountOf(c.var.token))
    await next()
  })
  // Routes match in the order in which they are added, so this loop must come after the
  // middleware, and an earlier subject wins if two answer the same path.
  for (const subject of subjects) app.route('/', subject)
  app.route('/', createLocalRoutes(reset))

  app.notFound((c) => {
    const request = `${c.req.method} ${c.req.path}`
    console.warn(`[back end] no answer for ${request} yet`)
    return c.json({ errorMessage: `The local back end has no answer for ${request} yet` }, 404)
  })
  app.onError((error, c) => {
    if (error instanceof Refusal) return c.json(error.body, error.status)
    console.error(`[back end] ${c.req.method} ${c.req.path}`, error)
    return c.json({ errorMessage: error.message, stackTrace: error.stack }, 500)
  })

  return {
    fetch: async (request: Request): Promise<Response> => app.fetch(request),
    state,
    sockets,
    reset,

    /** Who takes in a socket that was opened at this address; nobody without a session. */
    async receiverOf(address: URL): Promise<((socket: Socket) => void) | undefined> {
      if (address.pathname === '/_local/shell') return sockets.addShell
      if (address.pathname !== '/rest/wsock/pemixMsgWebSocket') return undefined
      // Browsers can't add headers of their own when they open a WebSocket, so the token comes in
      // the address.
      const account = await accountOf(address.searchParams.get('explicitAuth') ?? '')
      return account && ((socket) => sockets.addUser(socket, account.details.uuid))
    },
  }
}

export type Backend = ReturnType<typeof createBackend>
