import { vi } from 'vitest'

export interface Asked {
  /** Method, path and query, such as "GET /rest/v2/public/languages?lang=en". */
  request: string
  body: unknown
  headers: Headers
}

type Reply = unknown | (() => unknown)

/**
 * Answers the app's requests from a table of "METHOD /path" and reply, and lists what was asked.
 * An error as reply is a lost connection, a function is called for each request; "*" answers everything else.
 */
export function answerRequests(replies: Record<string, Reply>): Asked[] {
  const asked: Asked[] = []
  vi.stubGlobal('fetch', async (address: string, { method, headers, body }: RequestInit) => {
    const { pathname, search } = new URL(address)
    const text = typeof body === 'string' ? body : undefined
    asked.push({
      request: `${method} ${pathname}${search}`,
      body: text?.match(/^[[{]/) ? JSON.parse(text) : text,
      headers: new Headers(headers),
    })

    const key = `${method} ${pathname}`
    const found = key in replies ? replies[key] : replies['*']
    const reply = await (typeof found === 'function' ? found() : found)
    if (reply instanceof Error) throw reply
    if (reply instanceof Response) return reply
    return reply === undefined ? new Response(key, { status: 404 }) : Response.json(reply)
  })
  return asked
}
