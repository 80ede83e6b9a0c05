import type { QueryRecord } from './apiPath'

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
  /** The caller shows its own message when the request fails. */
  suppressNotifyErrors?: boolean
  /** For the store's actions: use `sendServerApiRequest`. */
  isServer?: boolean
}

/** What the back end answers with status 400 and 500; the request then rejects with this record. */
export interface ApiErrorBody {
  /** Negative for business errors: see `config.constants.errorCodes`. */
  errorCode?: number | string
  errorMessage?: string | { message?: string; details?: Record<string, { message?: string }> }
  translationKey?: string
  /** They fill the "%s" places of the key's text. */
  translationParams?: (string | number)[]
  stackTrace?: string
}

/** Any other failure: a reply with another status, a time-out, no network. */
export class TransportError extends Error {
  constructor(
    message: string,
    /** The request as it was sent. */
    readonly config: { url: string; data: unknown },
    readonly response?: { status: number; data: unknown },
  ) {
    super(message)
    this.name = 'TransportError'
  }

  /** The reply's status, 0 when none came. */
  get status(): number {
    return this.response?.status ?? 0
  }
}

export async function sendApiRequest<Reply = unknown>(options: RequestOptions): Promise<Reply> {
  throw new Error(`Not built yet: ${options.path}`)
}

export async function sendServerApiRequest<Reply = unknown>(options: RequestOptions): Promise<Reply> {
  throw new Error(`Not built yet: ${options.path}`)
}

export function buildDeviceInfo(): string {
  return ''
}

/** Whether an address belongs to one of our own hosts, which alone may see the session token. */
export function isOwnAddress(url: string): boolean {
  return !url
}
