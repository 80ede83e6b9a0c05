import { onScopeDispose } from 'vue'
import { hint } from './hint'
import { TransportError, type ApiErrorBody } from '@/core/requests/request'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { getI18n } from '@/core/sharedInstances'

/**
 * For screens whose request failed. The request function has shown every refusal; this adds the notice for a request
 * that got no reply.
 */
export function tellFailure(error: unknown): void {
  logFailure(error)
  if (error instanceof TransportError && !error.response)
    hint.error({ title: getI18n().t('generic.serverError') })
}

/** For words to somebody else: without a reply they may have arrived, and sent again they would arrive twice. */
export function tellMaybeSent(error: unknown): void {
  logFailure(error)
  dismissRequestFailure()
  hint.notice({ text: getI18n().t('app.chat.maybeSent') })
}

/** For what a screen loads by itself: once it has gone, the notice would only confuse whoever sees the next one. */
export function useTellLoadFailure() {
  let isGone = false
  onScopeDispose(() => (isGone = true))
  return (error: unknown): void => (isGone ? logFailure : tellFailure)(error)
}

/** A refusal may repeat what was sent, passwords too, so the console gets its codes alone. */
export function logFailure(error: unknown): void {
  const isTransportError = error instanceof TransportError
  if (error instanceof Error && !isTransportError) {
    console.error(error)
    return
  }
  const { status, response } = isTransportError ? error : {}
  const body = (response?.data ?? error) as ApiErrorBody | undefined
  console.error('A request failed', { status, errorCode: body?.errorCode })
}
