import type { LiveMessage } from '@/types/chatMessage'
import { push } from '../people/messageSocket'
import { nameOf, type Person } from '../people/person'
import { personById } from '../people/records'
import { remember, type State } from '../server/state'
import { markupOf, type StoredMessage } from './message'
import { seedMessages } from './seed'

/** A client has paid for writing to a specialist. */
export interface PaidChatPeriod {
  clientId: number
  specialistId: number
  product: string
  startDate: number
  endDate: number
}

/** The oldest comes first. */
export const messagesIn = remember(seedMessages)

export const paidChatsIn = remember((): PaidChatPeriod[] => [])

export const roleOf = ({ practice, roles }: Person) => (practice || roles.isProvider ? 'PROV' : 'CUST')

export const messagesBetween = (state: State, one: number, other: number) =>
  messagesIn(state).filter(({ from, to }) => (from === one && to === other) || (from === other && to === one))

type NewMessage = Pick<StoredMessage, 'from' | 'to' | 'text' | 'fileId'>

/** Tells nobody: for a greeting, which its reader has before her eyes. */
export function keepMessage(state: State, message: NewMessage, isRead = false): StoredMessage {
  const stored = { id: messagesIn(state).length + 1, date: Date.now(), isRead, ...message }
  messagesIn(state).push(stored)
  return stored
}

/** The one way in which somebody is written to, whichever subject does it. */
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
  const stored = keepMessage(state, message)
  push(state, message.to, { type: 'sendMessage', data })
  return stored
}
