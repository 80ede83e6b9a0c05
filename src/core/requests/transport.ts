import { maskAddress } from '@/core/monitoring/masking'

/**
 * A request without the reply that its caller can use: another status than asked for, a time-out, no network.
 * It holds nothing of what was sent, so it may be logged.
 */
export class TransportError extends Error {
  constructor(
    message: string,
    /** `url` is the reply's final address, after redirects, without its query. */
    readonly response?: { status: number; data: unknown; url: string },
  ) {
    super(message)
    this.name = 'TransportError'
  }

  /** The reply's status, 0 when none came. */
  get status(): number {
    return this.response?.status ?? 0
  }
}

/** None at all, or a gateway's own in place of a back end that was too slow. */
const unknownFates = [0, 502, 504]

/** Nobody knows what became of the request: it may have been carried out. */
export const hadNoReply = (error: unknown) =>
  error instanceof TransportError && unknownFates.includes(error.status)

export interface OutgoingRequest {
  url: string
  method: string
  headers: Headers
  data: unknown
  /** Milliseconds; 0 for no limit. */
  timeout: number
  cookies: boolean
  asBlob?: boolean
}

/** Sends a request and resolves with the reply's body: parsed when it is JSON, else as text. */
export async function transmit({
  url,
  method,
  headers,
  data,
  timeout,
  cookies,
  asBlob,
}: OutgoingRequest): Promise<unknown> {
  let response: Response
  let reply: unknown
  try {
    response = await fetch(url, {
      method,
      headers,
      body: bodyOf(method, data, headers),
      credentials: cookies ? 'include' : 'omit',
      // The browser would keep journals and diagnoses on the disk, beyond the log-out.
      cache: 'no-store',
      signal: timeout ? AbortSignal.timeout(timeout) : undefined,
    })
    reply = asBlob && response.ok ? await response.blob() : parse(await response.text())
  } catch (error) {
    const timedOut = error instanceof Error && error.name === 'TimeoutError'
    throw new TransportError(timedOut ? `No reply within ${timeout} ms` : 'Network error')
  }
  if (response.ok) return reply
  const { status } = response
  throw new TransportError(`Request failed with status ${status}`, {
    status,
    data: reply,
    url: maskAddress(response.url || url),
  })
}

/** The body as `fetch` takes it. Content types that only the body can tell are set right on the way. */
function bodyOf(method: string, data: unknown, headers: Headers): BodyInit | undefined {
  if (!data || method === 'GET' || method === 'HEAD') return undefined
  if (data instanceof FormData) {
    // Only the platform knows the boundary between the parts.
    headers.delete('Content-Type')
    return data
  }
  if (typeof data === 'string') return data
  if (!headers.has('Content-Type')) headers.set('Content-Type', 'application/json')
  return JSON.stringify(data)
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}
