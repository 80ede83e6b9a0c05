import { demoAccount } from '../../backend/people/records'
import type { Backend } from '../../backend/server/createServer'

/**
 * Returns a function that sends requests to the back end, as a demo account or as a visitor. With a body, it sends a
 * POST request with a form or JSON.
 */
export function askAs(backend: Backend, word?: string) {
  const session = word ? backend.env.sessions.start(demoAccount(backend, word).uuid) : ''
  return async (path: string, body?: unknown) =>
    backend.fetch(
      new Request(`http://localhost${path}`, {
        method: body === undefined ? 'GET' : 'POST',
        headers: { SSOcookie: await session },
        body: body instanceof FormData ? body : JSON.stringify(body),
      }),
    )
}
