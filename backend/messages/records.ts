import type { LiveMessage } from '@/types/chatMessage'
import { push } from '../people/messageSocket'
import { nameOf } from '../people/person'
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

export const roleOf = (isClient: boolean) => (isClient ? 'CUST' : 'PROV')

/** The messages that a person has written and received as a client, or those as a specialist. */
export const messagesOf = (state: State, personId: number, isClient: boolean) =>
  messagesIn(state).filter(({ from, to, asClient }) => (asClient === isClient ? from : to) === personId)

/** The conversation of two people. `isClient` tells whether the first one is the client in it. */
export const messagesBetween = (state: State, one: number, other: number, isClient = true) =>
  messagesOf(state, one, isClient).filter(({ from, to }) => from === other || to === other)

type NewMessage = Pick<StoredMessage, 'from' | 'to' | 'asClient' | 'text' | 'fileId'>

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
    senderRole: roleOf(message.asClient),
    receiverRole: roleOf(!message.asClient),
    docID: message.fileId ?? 0,
  }
  const stored = storeMessage(state, message)
  push(state, message.to, { type: 'sendMessage', data })
  return stored
}
