import type { LiveMessage } from '@/types/chatMessage'
import { push } from '../people/messageSocket'
import { nameOf, type Person } from '../people/person'
import { personById } from '../people/records'
import { remember, type State } from '../server/state'
import { markupOf, type StoredMessage } from './message'
import { seedMessages } from './seed'

/** A period for which a client has paid to write to a specialist. */
export interface PaidChatPeriod {
  clientId: number
  specialistId: number
  product: string
  startDate: number
  endDate: number
}

/** `messagesIn(state)` returns all chat messages, the oldest first. */
export const messagesIn = remember(seedMessages)

export const paidChatsIn = remember((): PaidChatPeriod[] => [])

export const roleOf = ({ practice, roles }: Person) => (practice || roles.isProvider ? 'PROV' : 'CUST')

export const messagesBetween = (state: State, one: number, other: number) =>
  messagesIn(state).filter(({ from, to }) => (from === one && to === other) || (from === other && to === one))

type NewMessage = Pick<StoredMessage, 'from' | 'to' | 'text' | 'fileId'>

/** Only stores a message. `sendMessage` also pushes it to the receiver's open pages. */
export function storeMessage(state: State, message: NewMessage, isRead = false): StoredMessage {
  const stored = { id: messagesIn(state).length + 1, date: Date.now(), isRead, ...message }
  messagesIn(state).push(stored)
  return stored
}

/** Stores a message and pushes it to the receiver's open pages. Other parts of the back end use this as well. */
export function sendMessage(state: State, message: NewMessage): StoredMessage {
  const sender = personById(state, message.from)
  const data: LiveMessage = {
    id: sender.id,
    fromName: nameOf(sender),
    message: markupOf(message),
    senderRole: roleOf(sender),
    receiverRole: roleOf(personById(state, message.to)),
    docID: message.fileId ?? 0,
  }
  const stored = storeMessage(state, message)
  push(state, message.to, { type: 'sendMessage', data })
  return stored
}
