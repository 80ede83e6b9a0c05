import { send } from '../local/outbox'
import type { State } from '../server/state'
import type { Person } from './person'

/**
 * Sends an e-mail to the person's address for notifications. If that is empty, the login's address is used. A deleted
 * account has neither address, so it gets no e-mails.
 */
export function mail(state: State, { notificationEmail, email }: Person, text: string, code?: string): void {
  const to = notificationEmail || email
  if (to) send(state, { kind: 'mail', to, text, code })
}
