import { getCookie } from 'hono/cookie'
import { Refusal, routes, type Routes } from './routes'
import { createSessions } from './sessions'
import { createSockets, type Socket, type SocketListener } from './sockets'
import { reset, type State } from './state'

/** A job that runs again and again. The local server runs it every second. Tests call `backend.tick()`. */
export type Tick = (state: State) => void

/** Creates a local back end with fresh demo data. */
export function createServer(allRoutes: Routes[], ticks: Tick[], sessionKey: string) {
  const env: State['env'] = {
    records: new Map(),
    sessions: createSessions(sessionKey),
    sockets: createSockets(),
  }
  reset({ env })

  const app = routes()
  app.use(async (c, next) => {
    const token = c.req.header('SSOcookie') ?? getCookie(c, 'SSOcookie') ?? c.req.query('explicitAuth') ?? ''
    c.set('token', token)
    c.set('sessionOwner', await env.sessions.accountId(token))
    await next()
    // Without this header, the browser keeps replies and documents on its disk, even after the user has logged out.
    c.header('Cache-Control', 'no-store')
  })
  for (const some of allRoutes) app.route('/', some)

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
    env,
    fetch: async (request: Request): Promise<Response> => app.fetch(request, env),
    reset: () => reset({ env }),
    tick: () => ticks.forEach((tick) => tick({ env })),

    /**
     * Returns a function that connects an open web socket to the local back end. Undefined if no route accepts web
     * sockets at this URL.
     */
    async receiverOf(address: URL) {
      const accepted: SocketListener[] = []
      // Only a session token in the URL counts. The user's cookies are left out, because the browser would send them
      // even if another website opened the socket.
      await app.fetch(new Request(address), { ...env, upgrade: (one: SocketListener) => accepted.push(one) })
      const [listener] = accepted
      return listener && ((socket: Socket) => env.sockets.add(socket, listener))
    },
  }
}

export type Backend = ReturnType<typeof createServer>
