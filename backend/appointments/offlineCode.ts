import { newCode, send } from '../local/outbox'
import { personById } from '../people/records'
import type { State } from '../server/state'
import type { Meeting } from './meeting'

/** The client hands it to the specialist, who proves with it that they have met. */
export function sendOfflineCode(state: State, meeting: Meeting): void {
  if (!meeting.clientId) return
  const { notificationEmail, email, contact } = personById(state, meeting.clientId)
  const code = (meeting.offlineCode = newCode())
  const text = `Give this code to your specialist at "${meeting.title}":`
  send(state, { kind: 'mail', to: notificationEmail || email, text, code })
  if (contact?.phoneNumber) send(state, { kind: 'sms', to: contact.phoneNumber, text, code })
}
