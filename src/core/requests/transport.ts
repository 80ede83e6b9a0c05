import { isWebsite } from '@/core/build'
import { maskAddress } from '@/core/monitoring/masking'

/**
 * The error of a request that failed because of its HTTP status, a timeout or the network. Log it with `logFailure`,
 * because the reply in `response.data` may repeat what was sent, such as a password.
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

  /** The HTTP status of the reply, or 0 if there was none. */
  get status(): number {
    return this.response?.status ?? 0
  }
}

/**
 * Whether a request failed without an answer from the back end. It may have been carried out all the same. A status
 * above 500 comes from a gateway, since the back end itself uses none.
 */
export const hadNoReply = (error: unknown) =>
  error instanceof TransportError && (error.status === 0 || error.status > 500)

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

// Safari 15 doesn't have this function.
AbortSignal.timeout ??= (milliseconds) => {
  const controller = new AbortController()
  setTimeout(() => controller.abort(new DOMException('Timed out', 'TimeoutError')), milliseconds)
  return controller.signal
}

/** Resolves after ten seconds, or as soon as the user comes back with the Back button. */
const timeToLeave = () =>
  new Promise<void>((resolve) => {
    setTimeout(resolve, 10_000)
    addEventListener('pageshow', ({ persisted }) => persisted && resolve())
  })

/** Resolves ten seconds after the user last began to leave the page. */
let leaving: Promise<void> | undefined
if (isWebsite && !import.meta.env.SSR) addEventListener('beforeunload', () => (leaving = timeToLeave()))

/**
 * Firefox and Safari cancel all requests as soon as the user leaves the page, but run its scripts until the next page
 * arrives. So a failure is only reported if the page is still there ten seconds later. A request that was sent after
 * `beforeunload` doesn't wait for it: links to e-mail addresses and downloads also cause this event, but the page stays.
 */
async function waitForNextPage(leavingWhenSent: typeof leaving): Promise<void> {
  if (leaving !== leavingWhenSent) await leaving
  // iPhones have no `beforeunload`. But while a page is being left, Safari refuses every request, even this one.
  await fetch('data:,').catch(timeToLeave)
}

/** A web page isn't the back end's reply. It comes from a proxy, for example, or from the login of a hotel's Wi-Fi. */
const isWebPage = (text: string) => /^\s*<(!doctype|html)\b/i.test(text)

/** Sends a request and resolves with the reply's body, which is parsed if it is JSON. */
export async function transmit({
  url,
  method,
  headers,
  data,
  timeout,
  cookies,
  asBlob,
}: OutgoingRequest): Promise<unknown> {
  const leavingWhenSent = leaving
  let response: Response
  let reply: unknown
  try {
    response = await fetch(url, {
      method,
      headers,
      body: bodyOf(method, data, headers),
      credentials: cookies ? 'include' : 'omit',
      // Otherwise the browser would store journals and diagnoses on the disk, where they remain after the log-out.
      cache: 'no-store',
      signal: timeout ? AbortSignal.timeout(timeout) : undefined,
    })
    if (asBlob && response.ok) return await response.blob()
    const text = await response.text()
    if (response.ok && isWebPage(text)) throw new Error('A web page instead of a reply')
    reply = parse(text)
  } catch (error) {
    if (isWebsite && !import.meta.env.SSR) await waitForNextPage(leavingWhenSent)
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

/** Converts data to a body for `fetch`, and sets the matching `Content-Type` if necessary. */
function bodyOf(method: string, data: unknown, headers: Headers): BodyInit | undefined {
  if (!data || method === 'GET' || method === 'HEAD') return undefined
  if (data instanceof FormData || data instanceof URLSearchParams) {
    // The browser sets this header itself. For `FormData`, it must contain the boundary between the parts.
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
