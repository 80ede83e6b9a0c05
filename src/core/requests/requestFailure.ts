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
import type { TransportError } from './transport'

/** What the back end answers with status 400 and 500; the request then rejects with this record. */
export interface ApiErrorBody {
  /** Negative for business errors: see `config.constants.errorCodes`. */
  errorCode?: number | string
  errorMessage?: string | { message?: string; details?: Record<string, { message?: string }> }
  translationKey?: string | null
  /** They fill the "%s" places of the key's text. */
  translationParams?: (string | number)[] | null
  stackTrace?: string
}

const refusals = new WeakSet<object>()

/** Whether the back end said no. Its body alone doesn't tell that from a server in trouble. */
export const isRefusal = (body: object) => refusals.has(body)

/** Tells the user and the error monitoring, and gives back what the caller's promise rejects with. */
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

/** For a second try at what has failed: the notices of the first would stand beside its success. */
export function dismissRequestFailure(): void {
  dismissals.splice(0).forEach((dismiss) => dismiss())
  hint.clear()
}

function showFailure(error: TransportError): void {
  const { t, te, locale } = getI18n()
  const reply = replyRecord(error)
  // Where only English has the text, the back end's own words go before it.
  const isOwnText = !reply?.errorMessage || te(reply.translationKey ?? '', locale.value)
  const reason = isOwnText ? translatedReason(reply) : undefined
  const dismiss = notify.notice({
    title: t('generic.notice'),
    text: `${t('videoConf.closeRequestFailMessage')}\n${reason ?? errorText(error)}`,
    permanent: true,
    details: reason && reply?.translationParams?.map(String).findLast(isWebAddress),
  })
  dismissals.push(dismiss)
}

/** The reason in the app's language; undefined when the reply names no text that the app has. */
export function translatedReason(reply?: ApiErrorBody): string | undefined {
  const { t, te } = getI18n()
  const { translationKey: key, translationParams } = reply ?? {}
  if (!key || !(te(key) || te(key, 'en'))) return
  return formatString(t(key, { supportEmail: settings.supportEmail }), ...(translationParams ?? []))
}

/** The reason in the back end's own words. */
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
  // What people send are their answers, chats and medical files: a report names the fields alone.
  reportMessage(error.message, 'error', { data: isRecord(data) ? Object.keys(data) : undefined, response })
}

function replyRecord({ response }: TransportError): ApiErrorBody | undefined {
  return isRecord(response?.data) ? response.data : undefined
}

/** Form data is no record here: it holds files. */
const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !(value instanceof FormData)
