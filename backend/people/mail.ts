import { send } from '../local/outbox'
import type { State } from '../server/state'
import type { Person } from './person'

/** To the address for notifications, where the person has given one. */
export const mail = (state: State, { notificationEmail, email }: Person, text: string, code?: string) =>
  send(state, { kind: 'mail', to: notificationEmail || email, text, code })
