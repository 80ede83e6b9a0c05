import type { ChatPartner } from '@/types/chatPartner'

/** Sorts conversations: those with unread messages first, then by the date of the last message. */
export function byUrgency(one: ChatPartner, other: ChatPartner): number {
  const [unread, otherUnread] = [one.unreadCount ?? 0, other.unreadCount ?? 0]
  if (!unread === !otherUnread && one.lastMessage && other.lastMessage) {
    return other.lastMessage.date - one.lastMessage.date
  }
  return otherUnread - unread
}
