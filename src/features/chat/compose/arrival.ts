import { stripHtml } from '@/core/formats/text'
import { showChatMessage } from '@/core/messageSocket/notices'
import type { ChatMessage, MessageReceipt, UnsentMessage } from '@/types/chatMessage'
import { askConversation, askPartners, pageSize, quietly } from '../chatRequests'
import { isSameRole } from '../roles'
import { isSelected } from '../usePartner'

type SentMessage = MessageReceipt['sentMessage']

/** The newest message that is known of a conversation, by the partner's id. */
const newest = new Map<number, number>()

export function noteNewest(partnerId: number, messages: ChatMessage[]): void {
  const id = Math.max(0, newest.get(partnerId) ?? 0, ...messages.map(({ id }) => id ?? NaN))
  // Without their ids, nothing is known.
  if (!Number.isNaN(id)) newest.set(partnerId, id)
}

/** Asking for the list marks nothing as read. */
async function askPartnersRow({ userRole, partnerId, partnerName }: UnsentMessage) {
  const partners = await askPartners(userRole, 0, partnerName, quietly)
  return partners.find(({ id }) => Number(id) === partnerId)
}

/** A message that may arrive twice is better than one that is taken for an older one and lost. */
const UNKNOWN = Number.MAX_SAFE_INTEGER

/** The newest message before an unsent one leaves; 0 for none. */
export async function newestBefore(message: UnsentMessage): Promise<number> {
  const known = newest.get(message.partnerId)
  if (known !== undefined) return known
  const row = await askPartnersRow(message)
  return row ? (row.lastMessageID ?? UNKNOWN) : 0
}

/** What became of a message that left without a reply. Fails while nobody can tell. */
export async function findArrived(message: UnsentMessage): Promise<SentMessage | undefined> {
  const { userRole, partnerId, receiverRole, sentAfter } = message
  const row = await askPartnersRow(message)
  if (row?.lastMessageID === sentAfter) return

  const question = { userID: partnerId, count: pageSize(), offset: 0, role: receiverRole ?? undefined }
  const { conversation = [] } = await askConversation(userRole, question, quietly)
  // The partner's messages count as read from now on, wherever the user is.
  if (row?.unreadCount && !isSelected(partnerId)) showChatMessage(row.name, partnerId)
  return conversation.find(isArrivalOf(message))
}

/** Tells of a stored message whether it is an unsent one, whose reply was lost. */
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

/** A phone number, a bank account or an address. A time, a dose or a name is none. */
const contactDetail = /^(\S+@\S+|(?=(\D*\d){9})[A-Z\d ().+-]+)$/

/** The back end keeps a text as markup, and masks a contact detail in it. With several it may arrive twice. */
function isStoredAs(text: string, markup: string): boolean {
  const [typed = '', stored = ''] = [text, stripHtml(markup.replace(/<br\s*\/?>/gi, ' '))].map(inOneLine)
  const [start = '', end = '', ...more] = stored.split(/\*+/)
  const hidden = typed.slice(start.length, typed.length - end.length)
  const isMasked = stored.includes('*') && !more.length && contactDetail.test(hidden)
  return typed === (isMasked ? start + hidden + end : stored)
}
