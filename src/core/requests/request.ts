import { isWebsite } from '@/core/build'
import { isOwnAddress } from './addresses'
import { apiQuery, type QueryRecord } from './apiPath'
import { config } from '@/core/config'
import { buildDeviceInfo } from './deviceInfo'
import { adoptUrlToken } from './urlToken'
import { hydrated } from './prefetchedReplies'
import { handleFailure, leaveForLogin } from './requestFailure'
import { requestSettled, requestStarted } from './requestProgress'
import { checkSessionOwner } from './sessionOwner'
import { sessionToken } from '@/core/personalData'
import { getI18n } from '@/core/sharedInstances'
import { transmit, TransportError } from './transport'

export interface RequestOptions {
  /** The path after the service's prefix. Use `apiPath` to insert values. */
  path: string
  /** The service's prefix, one of `config.MODULE_PATHS`. The default is "/rest". */
  modulePath?: string
  /** The URL of another server, if the request isn't meant for our own back end. */
  baseDomain?: string
  /** The HTTP method. The default is "POST". */
  type?: string
  params?: QueryRecord
  /** The body. Records and lists are sent as JSON; `FormData`, `URLSearchParams` and texts as they are. */
  data?: unknown
  headers?: Record<string, string>
  /** The timeout in milliseconds. The default is 90000, and 0 means no limit. */
  timeout?: number
  /** Whether cookies are sent. By default, only our own hosts get them. */
  credentials?: boolean
  /**
   * Hides the notice of a failed request, for example because the caller shows its own. A list of HTTP statuses hides
   * the notice only for these statuses.
   */
  suppressNotifyErrors?: boolean | number[]
  /** Shows no loading bar, because the user hasn't started the request. */
  inBackground?: boolean
  /** Returns the reply as a `Blob`, for example for a picture. Any other reply that is a web page counts as none. */
  asBlob?: boolean
}

/**
 * Sends a request to the back end. Resolves with the reply's body. Rejects with the reply's `ApiErrorBody` for status
 * 400 and 500, with the error "Not logged in" when the session has ended, and with a `TransportError` otherwise.
 */
export async function sendApiRequest<Reply = unknown>(options: RequestOptions): Promise<Reply> {
  if (import.meta.env.SSR) return sendServerApiRequest(options)
  if (isWebsite) await hydrated
  const waitsForSession = settleSession()
  if (waitsForSession) await waitsForSession
  return send(options)
}

/**
 * If the URL or another tab has brought a new session token, this checks with the back end whether the page may use it.
 * Returns undefined if there is nothing to check.
 */
export const settleSession = (): Promise<void> | undefined =>
  adoptUrlToken(() => ask('/public/islogged')) ??
  checkSessionOwner(
    async (token) => (await ask<{ uuid: string }>('/user/details/', { SSOcookie: token })).uuid,
  )

const ask = <Reply>(path: string, headers?: Record<string, string>) =>
  send<Reply>({
    type: 'GET',
    modulePath: config.MODULE_PATHS.PEMIX_V2,
    // The timeout is short, because all other requests wait until the session has been checked.
    timeout: 15_000,
    path,
    headers,
    suppressNotifyErrors: true,
    inBackground: true,
  })

async function send<Reply>(options: RequestOptions): Promise<Reply> {
  const url = addressOf(options.baseDomain || config.APP_BASE_PATH, options)
  if (!options.inBackground) requestStarted()
  try {
    const reply = await transmit({
      url,
      method: methodOf(options),
      headers: headersFor(url, options),
      data: options.data,
      timeout: options.timeout ?? 90_000,
      cookies: options.credentials ?? isOwnAddress(url),
      asBlob: options.asBlob,
    })
    if (hasLostSession(reply)) throw leaveForLogin(options.inBackground)
    return reply as Reply
  } catch (error) {
    throw error instanceof TransportError
      ? handleFailure(error, { ...options, url }, options.suppressNotifyErrors)
      : error
  } finally {
    if (!options.inBackground) requestSettled()
  }
}

/** Sends a request from the website's server: without a session token, notices or a loading bar. */
export async function sendServerApiRequest<Reply = unknown>(options: RequestOptions): Promise<Reply> {
  const headers = new Headers(options.headers)
  headers.set('Accept-Language', getI18n().locale.value)
  const reply = await transmit({
    url: addressOf(serverBase(), options),
    method: methodOf(options),
    headers,
    data: options.data,
    timeout: 30_000,
    cookies: options.credentials ?? false,
  })
  return reply as Reply
}

/**
 * The URL at which the website's server reaches the back end. It is never taken from the visitor's request, which could
 * be forged.
 */
function serverBase(): string {
  const page = globalThis.ssrVariables
  return page ? (page.backEnd ?? config.APP_BASE_PATH) : config.WEBSITE_BASE_PATH
}

function addressOf(base: string, { modulePath, path, params }: RequestOptions): string {
  const query = apiQuery(params)
  const address = base + (modulePath || config.MODULE_PATHS.PEMIX) + path
  return address + (path.includes('?') ? query.replace('?', '&') : query)
}

const methodOf = ({ type = 'POST' }: RequestOptions) => type.toUpperCase()

const hasLostSession = (reply: unknown) =>
  typeof reply === 'object' &&
  reply !== null &&
  'nosessionjspfile' in reply &&
  Boolean(reply.nosessionjspfile)

function headersFor(url: string, { headers: given, data }: RequestOptions): Headers {
  const headers = new Headers(given)
  const isOwn = isOwnAddress(url)
  const token = isOwn && (headers.get('SSOcookie') ?? sessionToken())

  if (token) headers.set('SSOcookie', token)
  // A JSON `Content-Type` makes the browser ask a foreign host for permission first (CORS preflight). So a request to a
  // foreign host only gets this header if it has a body.
  else if (!given && (isOwn || data)) headers.set('Content-Type', 'application/json; charset=UTF-8')

  if (!headers.has('Accept-language')) headers.set('Accept-language', getI18n().locale.value)
  if (isOwn) describeDevice(headers)
  return headers
}

function describeDevice(headers: Headers): void {
  try {
    headers.set('x-device-info', buildDeviceInfo())
  } catch (error) {
    console.error(error)
  }
}
