import { vi } from 'vitest'

export interface Asked {
  /** Method, path and query, such as "GET /rest/v2/public/languages?lang=en". */
  request: string
  body: unknown
  headers: Headers
}

type Reply = unknown | (() => unknown)

/**
 * Replaces `fetch`: answers requests from a table, and returns a list of all requests. The table's keys look like "GET
 * /path", and "*" stands for all other requests. If a reply is an error, the connection fails. If it is a function, it
 * is called for each request. Requests that the table doesn't answer go to `backEnd`.
 */
export function answerRequests(
  replies: Record<string, Reply>,
  backEnd = (request: Request) => Promise.resolve(new Response(request.url, { status: 404 })),
): Asked[] {
  const asked: Asked[] = []
  vi.stubGlobal('fetch', async (address: string, options: RequestInit = {}) => {
    const url = new URL(address, location.href)
    const { method = 'GET', headers, body } = options
    asked.push({
      request: `${method} ${url.pathname}${url.search}`,
      body: readable(body),
      headers: new Headers(headers),
    })

    const key = `${method} ${url.pathname}`
    const found = key in replies ? replies[key] : replies['*']
    const reply = await (typeof found === 'function' ? found() : found)
    if (reply instanceof Error) throw reply
    if (reply instanceof Response) return reply
    return reply === undefined ? backEnd(new Request(url, options)) : Response.json(reply)
  })
  return asked
}

function readable(body: RequestInit['body']): unknown {
  if (body instanceof FormData) return Object.fromEntries(body)
  return typeof body === 'string' && /^[[{]/.test(body) ? JSON.parse(body) : (body ?? undefined)
}

/** Creates a reply that doesn't arrive until the test calls `arrive`. */
export function laterReply() {
  let arrive: (reply: unknown) => void = () => {}
  const reply = new Promise<unknown>((resolve) => (arrive = resolve))
  return { reply: () => reply, arrive }
}
