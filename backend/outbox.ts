import type { State } from './state'

/** A mail or SMS that a person would have received; shown on `/_local`. */
export interface OutboxEntry {
  kind: 'sms' | 'mail'
  to: string
  text: string
  code?: string
  link?: string
}

/** The newest comes first. */
export const send = (state: State, message: OutboxEntry) => void state.outbox.unshift(message)
