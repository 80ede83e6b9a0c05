import { hint } from './hint'
import { TransportError } from '@/core/requests/transport'
import { anyErrorBody, dismissRequestFailure } from '@/core/requests/requestFailure'
import { getI18n } from '@/core/sharedInstances'

/**
 * Handles a failed request on a screen. `sendApiRequest` has already shown a notice if the back end refused the
 * request. This adds one if there was no reply at all.
 */
export function tellFailure(error: unknown): void {
  logFailure(error)
  if (error instanceof TransportError && !error.response)
    hint.error({ title: getI18n().t('generic.serverError') })
}

/**
 * Call this if the back end hasn't replied to a request that sends a message. The notice says that the message may have
 * arrived, so that the user doesn't simply send it again.
 */
export function tellMaybeSent(error: unknown): void {
  logFailure(error)
  dismissRequestFailure()
  hint.notice({ text: getI18n().t('app.chat.maybeSent') })
}

/**
 * Logs a failed request, but only its status and error code. The reply may repeat what was sent, such as a password.
 */
export function logFailure(error: unknown): void {
  const isTransportError = error instanceof TransportError
  if (error instanceof Error && !isTransportError) {
    console.error(error)
    return
  }
  const status = isTransportError ? error.status : undefined
  console.error('A request failed', { status, errorCode: anyErrorBody(error).errorCode })
}
