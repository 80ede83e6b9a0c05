import { stripHtml } from '@/core/formats/text'
import { showChatMessage } from '@/core/messageSocket/notices'
import type { ChatMessage, MessageReceipt, UnsentMessage } from '@/types/chatMessage'
import { askConversation, askPartners, pageSize, backgroundOptions } from '../chatRequests'
import { isSameRole } from '../roles'
import { isConversationInView } from '../usePartner'

type SentMessage = MessageReceipt['sentMessage']

/** The id of the newest known message in each conversation. The keys are the chat partners' ids. */
const newest = new Map<number, number>()

export function noteNewest(partnerId: number, messages: ChatMessage[]): void {
  const id = Math.max(0, newest.get(partnerId) ?? 0, ...messages.map(({ id }) => id ?? NaN))
  // `id` is NaN if one of the messages has no id. That message could be the newest, so no id is stored.
  if (!Number.isNaN(id)) newest.set(partnerId, id)
}

/** Finds the chat partner in the list of conversations. Unlike `askConversation`, this marks no message as read. */
async function askPartnersRow({ userRole, partnerId, partnerName }: UnsentMessage) {
  const partners = await askPartners(userRole, 0, partnerName, backgroundOptions)
  return partners.find(({ id }) => Number(id) === partnerId)
}

/**
 * Stands for an unknown message id. The value must be higher than all real ids. Otherwise, the app could mistake an old
 * message "Yes" for a new one, and the new one would be lost.
 */
const UNKNOWN_ID = Number.MAX_SAFE_INTEGER

/** Returns the id of the newest message in the conversation before `message` is sent, or 0 if there is none. */
export async function newestBefore(message: UnsentMessage): Promise<number> {
  const known = newest.get(message.partnerId)
  if (known !== undefined) return known
  const row = await askPartnersRow(message)
  return row ? (row.lastMessageID ?? UNKNOWN_ID) : 0
}

/**
 * Checks whether a message that the back end hasn't confirmed has arrived there. If so, returns the stored message.
 * Throws if the back end doesn't answer.
 */
export async function findArrived(message: UnsentMessage): Promise<SentMessage | undefined> {
  const { userRole, partnerId, receiverRole, sentAfter } = message
  const rowBefore = await askPartnersRow(message)
  if (rowBefore?.lastMessageID === sentAfter) return

  const question = { userID: partnerId, count: pageSize(), offset: 0, role: receiverRole ?? undefined }
  const { conversation = [] } = await askConversation(userRole, question, backgroundOptions)
  // Tells the user about new messages. They could be missed, because `askConversation` has marked them as read.
  if (rowBefore?.unreadCount && !isConversationInView(partnerId)) showChatMessage(rowBefore.name, partnerId)
  return conversation.find(isArrivalOf(message))
}

/**
 * Compares an unsent message with one that the back end has stored. If they are the same, the message has arrived, and
 * only the back end's confirmation was lost.
 */
export const isArrivalOf =
  ({ sentAfter, others, userRole, fileName, text }: UnsentMessage) =>
  (stored: ChatMessage): stored is ChatMessage & SentMessage =>
    !!stored.id &&
    sentAfter !== undefined &&
    stored.id > sentAfter &&
    !others?.includes(stored.id) &&
    isSameRole(stored.senderRole, userRole) &&
    !stored.docID === !fileName &&
    isStoredAs(text, stored.message)

const inOneLine = (text: string) => text.replace(/\s+/g, ' ').trim()

/** Matches an e-mail address, a phone number or a bank account, but no time, dose or name. */
const contactDetail = /^(\S+@\S+|(?=(\D*\d){9})[A-Z\d ().+-]+)$/

/** Whether the back end has stored `text` as `markup`. The back end replaces contact details with asterisks. */
function isStoredAs(text: string, markup: string): boolean {
  const [typed = '', stored = ''] = [text, stripHtml(markup.replace(/<br\s*\/?>/gi, ' '))].map(inOneLine)
  const [start = '', end = '', ...more] = stored.split(/\*+/)
  const hidden = typed.slice(start.length, typed.length - end.length)
  // True if the back end has replaced a contact detail with asterisks, as in "Call me: ***".
  const isMasked = stored.includes('*') && !more.length && contactDetail.test(hidden)
  return typed === (isMasked ? start + hidden + end : stored)
}
