import { send } from '../local/outbox'
import type { State } from '../server/state'
import type { Person } from './person'

/** Sends a mail to the person's address for notifications, or else to the login's. A deleted account has neither. */
export function mail(state: State, { notificationEmail, email }: Person, text: string, code?: string): void {
  const to = notificationEmail || email
  if (to) send(state, { kind: 'mail', to, text, code })
}
