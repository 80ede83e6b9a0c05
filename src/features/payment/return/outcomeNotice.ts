import { notify, type Dismiss, type NotifyOptions } from '@/core/notices/notify'
import { dismissRequestFailure } from '@/core/requests/requestFailure'

let dismissLast: Dismiss | undefined

export function showOutcome(kind: 'success' | 'info' | 'error', options: NotifyOptions): void {
  dismissLast = notify[kind](options)
}

/** Most outcomes stay until they are closed, and "not processed" must not stand beside a second try that was paid. */
export function dismissOutcome(): void {
  dismissLast?.()
  dismissRequestFailure()
}
