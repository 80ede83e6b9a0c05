import { remember, type State } from '../server/state'

/** One message between a client and a specialist. */
export interface StoredMessage {
  id: number
  from: number
  to: number
  date: number
  /** As it was typed. */
  text: string
  fileId?: number
  isRead: boolean
}

/** A client has paid for writing to a specialist. */
export interface PaidChatPeriod {
  clientId: number
  specialistId: number
  product: string
  startDate: number
  endDate: number
}

/** The oldest comes first. */
export const messagesIn = remember((): StoredMessage[] => [])

export const paidChatsIn = remember((): PaidChatPeriod[] => [])

/** The one way in which a message comes about, whichever subject writes it. */
export function sendMessage(state: State, message: Pick<StoredMessage, 'from' | 'to' | 'text' | 'fileId'>) {
  const stored = { id: messagesIn(state).length + 1, date: Date.now(), isRead: false, ...message }
  messagesIn(state).push(stored)
  return stored
}
