import { isWebsite } from '@/core/build'
import { isOwnAddress } from './addresses'
import { apiQuery, type QueryRecord } from './apiPath'
import { config } from '@/core/config'
import { buildDeviceInfo } from './deviceInfo'
import { adoptHandedToken } from './handedToken'
import { hydrated } from './prefetchedReplies'
import { handleFailure, leaveForLogin, type ApiErrorBody } from './requestFailure'
import { requestSettled, requestStarted } from './requestProgress'
import { checkPerson } from './samePerson'
import { sessionToken } from '@/core/personalData'
import { getI18n } from '@/core/sharedInstances'
import { transmit, TransportError } from './transport'

export { buildDeviceInfo, isOwnAddress, TransportError, type ApiErrorBody }

export interface RequestOptions {
  /** The path after the service prefix; values from outside enter it through `apiPath`. */
  path: string
  /** One of `config.MODULE_PATHS`; "/rest" when absent or empty. */
  modulePath?: string
  /** The address before the prefix; the app's own back end when absent. */
  baseDomain?: string
  /** The HTTP method; "POST" when absent. */
  type?: string
  params?: QueryRecord
  /** A record or list goes as JSON, form data as multipart, a text unchanged. */
  data?: unknown
  headers?: Record<string, string>
  /** Milliseconds; 90000 when absent, 0 for no limit. */
  timeout?: number
  /** Whether cookies go along; by default to our own hosts only. */
  credentials?: boolean
  /** The caller shows its own message when the request fails; with a list, for these statuses. */
  suppressNotifyErrors?: boolean | number[]
  /** The user hasn't asked for it, so no loading bar shows. */
  inBackground?: boolean
  /** The reply is a file, such as a picture that only a session may see. */
  asBlob?: boolean
}

/**
 * The one way to the back end. Resolves with the reply's body. Rejects with the reply's `ApiErrorBody` for status 400
 * and 500, with the error "Not logged in" when the session is gone, and with a `TransportError` otherwise.
 */
export async function sendApiRequest<Reply = unknown>(options: RequestOptions): Promise<Reply> {
  if (import.meta.env.SSR) return sendServerApiRequest(options)
  if (isWebsite) await hydrated
  const waitsForSession = settleSession()
  if (waitsForSession) await waitsForSession
  return send(options)
}

/** Makes sure that the page's session is its user's own. Undefined when there is nothing to find out. */
export const settleSession = (): Promise<void> | undefined =>
  adoptHandedToken(() => ask('/public/islogged')) ??
  checkPerson(async (token) => (await ask<{ uuid: string }>('/user/details/', { SSOcookie: token })).uuid)

const ask = <Reply>(path: string, headers?: Record<string, string>) =>
  send<Reply>({
    type: 'GET',
    modulePath: config.MODULE_PATHS.PEMIX_V2,
    // Other requests wait for it, perhaps behind a hidden page.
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

/** The lean variant for the website's server: no token, no notices, no loading bar. */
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

/** Never what a visitor's request names. */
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
  // A foreign host would have to be asked for leave first, so it gets this only with a body.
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
