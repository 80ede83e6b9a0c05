import { newCode, send } from '../local/outbox'
import { mail } from '../people/mail'
import { personById } from '../people/records'
import type { State } from '../server/state'
import type { Meeting } from './meeting'

/** Sends the client a code for a meeting at the office. The specialist enters it to prove that they have met. */
export function sendOfflineCode(state: State, meeting: Meeting): void {
  if (!meeting.clientId) return
  const client = personById(state, meeting.clientId)
  const code = (meeting.offlineCode = newCode())
  const text = `Give this code to your specialist at "${meeting.title}":`
  mail(state, client, text, code)
  if (client.contact?.phoneNumber) send(state, { kind: 'sms', to: client.contact.phoneNumber, text, code })
}
