/*
 * Runs the local back end inside Vite's development and preview servers. At the start, `mount`
 * loads the back end, bundles the shell and starts a clock that ticks every second. It then hooks
 * into the server twice: a middleware answers ordinary requests, and an upgrade listener takes web
 * sockets. Both turn Node's request into what the back end expects, and both leave other paths to
 * Vite.
 */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Duplex } from 'node:stream'
import { arrayBuffer } from 'node:stream/consumers'
import { fileURLToPath } from 'node:url'
import { build, runnerImport, type Connect, type Plugin, type PreviewServer, type ViteDevServer } from 'vite'
import { WebSocketServer } from 'ws'
import type { Backend } from './createServer'
import { dropped } from './sockets.ts'

/** The exports of `backend/index.ts`. */
interface Entry {
  createBackend(options: { sessionKey: string }): Backend
  describeDemo(backend: Backend, origin: string): string
}

/**
 * The names in the group need a slash after them, so `/api/x` matches but `/apix` doesn't.
 * `/_local` matches with anything after it.
 */
const ownPaths = /^\/(rest|Auth|api|form|public-assets|appRepo)\/|^\/_local/
const here = (path: string) => fileURLToPath(new URL(path, import.meta.url))

/** Makes Vite's servers answer the app's requests to the back end, and send a simulated `cordova.js` to the browser. */
export function localBackend(): Plugin {
  return {
    name: 'local-backend',
    // The command is "serve" for the preview, too. The mode "test" is left out, so test runs don't
    // start a back end here.
    apply: (_, { command, mode }) => command === 'serve' && mode !== 'test',
    async configureServer(server) {
      await mount(server)
      server.watcher.on('all', (_, file) => {
        // The back end is loaded only once per start, so a change to it or to the shell takes
        // effect only after a restart. This also brings back the demo data.
        const ours = [here('../'), here('../../shell/')].some((folder) => file.startsWith(folder))
        if (ours && !file.endsWith('.test.ts')) void server.restart()
      })
    },
    configurePreviewServer: mount,
  }
}

async function mount({ config, middlewares, httpServer }: ViteDevServer | PreviewServer) {
  const { createBackend, describeDemo } = await loadEntry()
  const backend = createBackend({ sessionKey: sessionKey() })
  // Adds `describeDemo` to Vite's config, where `scripts/run.mjs` finds it to print the demo accounts.
  Object.assign(config, { describeDemo: (origin: string) => describeDemo(backend, origin) })
  const shell = await bundleShell()
  // `unref` lets the process exit although the clock still runs.
  const clock = setInterval(backend.tick, 1000).unref()
  // Otherwise the clock of the old back end would go on ticking after a restart.
  httpServer?.on('close', () => clearInterval(clock))

  middlewares.use((request, response, next) => {
    const [path = ''] = (request.url ?? '').split('?', 1)
    if (path === '/cordova.js') {
      response.setHeader('Content-Type', 'text/javascript')
      response.end(shell)
    } else if (ownPaths.test(path)) answer(backend, request, response).catch(next)
    else next()
  })
  httpServer?.on('upgrade', (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    takeSocket(backend, request, socket, head).catch(() => socket.destroy())
  })
}

/** Loads the back end through Vite, so that it can import the app's modules from `@/…`. */
async function loadEntry(): Promise<Entry> {
  const alias = { '@': here('../../src') }
  const { module } = await runnerImport<Entry>(here('../index.ts'), { resolve: { alias } })
  return module
}

/** The key that signs session tokens. It is kept in a file, so that users stay logged in when the server restarts. */
function sessionKey(): string {
  const folder = here('../../node_modules/.cache/orvia/')
  const file = `${folder}session-key`
  try {
    // Fails on the first start, when there is no file yet. Deleting the file later leads to a new
    // key, which makes all earlier session tokens invalid.
    return readFileSync(file, 'utf8')
  } catch {
    const key = crypto.randomUUID()
    mkdirSync(folder, { recursive: true })
    writeFileSync(file, key, { mode: 0o600 })
    return key
  }
}

async function bundleShell(): Promise<string> {
  const result = await build({
    configFile: false,
    logLevel: 'error',
    define: { __PLATFORM__: JSON.stringify(process.env.APP_PLATFORM ?? 'android') },
    build: { write: false, lib: { entry: here('../../shell/index.ts'), formats: ['iife'], name: 'shell' } },
  })
  // Vite may return one result or an array of them, and its type also allows a watcher, which has
  // no `output`.
  const [output] = [result].flat()
  if (!output || !('output' in output)) throw new Error("The browser's shell can't be built")
  return output.output[0].code
}

const addressOf = (request: IncomingMessage) => new URL(request.url ?? '/', `http://${request.headers.host}`)

async function answer(backend: Backend, request: Connect.IncomingMessage, response: ServerResponse) {
  const { method = 'GET' } = request
  // Node gives some repeated headers as an array. Each value becomes a pair of its own.
  const headers = Object.entries(request.headers).flatMap(([name, value]) =>
    [value ?? []].flat().map((text): [string, string] => [name, text]),
  )
  // `Request` throws if a GET or HEAD request has a body, even an empty one.
  const body = ['GET', 'HEAD'].includes(method) ? undefined : await arrayBuffer(request)
  const reply = await backend.fetch(new Request(addressOf(request), { method, headers, body }))

  response.statusCode = reply.status
  response.setHeaders(reply.headers)
  response.end(Buffer.from(await reply.arrayBuffer()))
}

const sockets = new WebSocketServer({ noServer: true })

/** Accepts web sockets for the back end. Vite's own socket for hot reload arrives here, too, and is left to Vite. */
async function takeSocket(backend: Backend, request: IncomingMessage, socket: Duplex, head: Buffer) {
  const address = addressOf(request)
  // The socket must stay open and untouched here, or hot reload would break.
  if (!ownPaths.test(address.pathname)) return

  // Until the handshake is done, nothing else here handles the socket's errors, and an unhandled
  // one would end the process.
  socket.on('error', () => socket.destroy())
  // The route decides before the handshake, so a refused socket gets a plain HTTP reply and never
  // opens.
  const receive = await backend.receiverOf(address)
  if (!receive) return void socket.end('HTTP/1.1 403 Forbidden\r\n\r\n')

  sockets.handleUpgrade(request, socket, head, (client) => {
    const connection = receive({
      send: (text) => client.send(text),
      // Code 1006 is reserved and can't be sent in a closing message. Cutting the connection makes
      // the browser report it by itself.
      close: (code) => (code === dropped ? client.terminate() : client.close(code)),
    })
    client.on('message', (text) => connection.receive(String(text)))
    // This also runs after the back end has closed the socket itself. The second removal then
    // finds no listener, so `closed` is called only once.
    client.on('close', connection.remove)
    client.on('error', () => client.close())
  })
}
