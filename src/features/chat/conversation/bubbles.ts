import type { ChatMessage, UnsentMessage } from '@/types/chatMessage'

export interface ShownMessage extends ChatMessage {
  key: symbol | string
  /** The message to send, until the back end has accepted it. */
  unsent?: UnsentMessage
}

export type Bubble = [first: ShownMessage, ...more: ShownMessage[]]

const BUBBLE_SPAN = 60_000

/**
 * Groups messages into speech bubbles. A bubble holds what one person writes within a minute of its first message. A
 * file gets a bubble of its own.
 */
export function groupMessages(messages: ShownMessage[]): Bubble[] {
  const bubbles: Bubble[] = []
  for (const message of [...messages].sort((one, other) => one.date - other.date)) {
    const bubble = bubbles.at(-1)
    if (bubble && joins(message, bubble)) bubble.push(message)
    else bubbles.push([message])
  }
  return bubbles
}

const joins = ({ date, senderRole, docID }: ShownMessage, [first]: Bubble) =>
  date - first.date <= BUBBLE_SPAN && senderRole === first.senderRole && !docID && !first.docID
