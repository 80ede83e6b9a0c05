import { notify, type Dismiss, type NotifyOptions } from '@/core/notices/notify'
import { dismissRequestFailure } from '@/core/requests/requestFailure'

let dismissLast: Dismiss | undefined

export function showOutcome(kind: 'success' | 'info' | 'error', options: NotifyOptions): void {
  dismissLast = notify[kind](options)
}

/** Removes the last payment's notice. Otherwise "not processed" could still be there after a second try has worked. */
export function dismissOutcome(): void {
  dismissLast?.()
  dismissRequestFailure()
}
