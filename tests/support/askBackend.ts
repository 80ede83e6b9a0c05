import { demoAccount } from '../../backend/people/records'
import type { Backend } from '../../backend/server/createServer'

/**
 * Sends requests to the local back end as a demo account, or as a visitor if `word` is missing. With a body it sends a
 * POST request, as a form or as JSON.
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
