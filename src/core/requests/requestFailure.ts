import { isSameOrigin, isWebAddress } from './addresses'
import { config } from '@/core/config'
import { reportMessage } from '@/core/monitoring/errorMonitoring'
import { maskAddress } from '@/core/monitoring/masking'
import { leaveForSignIn } from '@/core/navigation/sessionEnd'
import { hint } from '@/core/notices/hint'
import { notify, type Dismiss } from '@/core/notices/notify'
import { settings } from '@/core/settings'
import { getI18n } from '@/core/sharedInstances'
import { formatString } from '@/core/formats/text'
import { TransportError } from './transport'

/** The body of a reply with status 400 or 500. The request's promise rejects with it. */
export interface ApiErrorBody {
  /** A negative number for business errors, which are listed in `config.constants.errorCodes`. */
  errorCode?: number | string
  errorMessage?: string | { message?: string; details?: Record<string, { message?: string }> }
  translationKey?: string | null
  /** The values that replace each "%s" in the translated text. */
  translationParams?: (string | number)[] | null
  stackTrace?: string
}

/**
 * Returns the reply's body if a request has rejected with it, as it does for the statuses 400 and 500, and otherwise an
 * empty record.
 */
export const errorBody = (error: unknown): ApiErrorBody =>
  isRecord(error) && !(error instanceof Error) ? error : {}

/** Returns the reply's body for every status. */
export const anyErrorBody = (error: unknown): ApiErrorBody =>
  errorBody(error instanceof TransportError ? error.response?.data : error)

const refusals = new WeakSet<object>()

/** True for the body of a reply with status 400 to 499. False for the body of a server error (status 500). */
export const isRefusal = (body: object) => refusals.has(body)

/**
 * Shows a failed request to the user, and reports it if needed. Returns the value with which the request's promise
 * rejects.
 */
export function handleFailure(
  error: TransportError,
  sent: { url: string; data?: unknown; inBackground?: boolean },
  suppressNotice: boolean | number[] = false,
): unknown {
  const { status, response } = error
  const fromApp =
    response && isSameOrigin(response.url, config.APP_BASE_PATH) && !response.url.includes('login')
  const isSuppressed = Array.isArray(suppressNotice) ? suppressNotice.includes(status) : suppressNotice
  if (fromApp && !isSuppressed) showFailure(error)
  if (status === 500 || status === 0) reportFailure(error, sent)
  else if (status < 500 && isRecord(response?.data)) refusals.add(response.data)

  if (response?.data === 'Please relog !') return leaveForLogin(sent.inBackground)
  return status === 400 || status === 500 ? response?.data : error
}

export function leaveForLogin(inBackground?: boolean): Error {
  leaveForSignIn('/login', inBackground)
  return new Error('Not logged in')
}

const dismissals: Dismiss[] = []

/**
 * Removes the notices of failed requests. Call this before a new attempt, so that no old notice is left if the attempt
 * succeeds.
 */
export function dismissRequestFailure(): void {
  dismissals.splice(0).forEach((dismiss) => dismiss())
  hint.clear()
}

function showFailure(error: TransportError): void {
  const { t, te, locale } = getI18n()
  const reply = replyRecord(error)
  // If the app has no text for this error in the user's language, the back end's message is shown.
  const usesAppText = !reply?.errorMessage || te(reply.translationKey ?? '', locale.value)
  const reason = usesAppText ? translatedReason(reply) : undefined
  const dismiss = notify.notice({
    title: t('generic.notice'),
    text: `${t('videoConf.closeRequestFailMessage')}\n${reason ?? errorText(error)}`,
    permanent: true,
    details: reason && reply?.translationParams?.map(String).findLast(isWebAddress),
  })
  dismissals.push(dismiss)
}

/**
 * Why the request failed, in the app's language or in English. Undefined if the app has no text for the reply's
 * `translationKey`.
 */
export function translatedReason(reply?: ApiErrorBody): string | undefined {
  const { t, te } = getI18n()
  const { translationKey: key, translationParams } = reply ?? {}
  if (!key || !(te(key) || te(key, 'en'))) return
  return formatString(t(key, { supportEmail: settings.supportEmail }), ...(translationParams ?? []))
}

/** Why the request failed, in the back end's own words. They aren't always translated. */
export const statedReason = ({ errorMessage }: ApiErrorBody) =>
  typeof errorMessage === 'object' ? errorMessage?.message : errorMessage

function errorText(error: TransportError): string {
  const errorMessage = replyRecord(error)?.errorMessage || error.message
  if (typeof errorMessage !== 'object') return `Error: ${errorMessage}`
  const [detail] = Object.values(errorMessage.details ?? {})
  return ['Error:', errorMessage.message, detail?.message].filter(Boolean).join(' ')
}

function reportFailure(error: TransportError, { url, data }: { url: string; data?: unknown }): void {
  const response = replyRecord(error) ?? { errorMessage: String(error.response?.data ?? '') }
  response.stackTrace = ''
  error.message += `: ${maskAddress(url)}`
  // The report only contains the names of the sent fields. Their values can be health data or chats.
  reportMessage(error.message, 'error', { data: isRecord(data) ? Object.keys(data) : undefined, response })
}

function replyRecord({ response }: TransportError): ApiErrorBody | undefined {
  return isRecord(response?.data) ? response.data : undefined
}

/** Form data is excluded, because `Object.keys` can't list its fields. */
const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !(value instanceof FormData)
