import type { ChatPartner } from '@/types/chatPartner'

/** Those with unread messages come first; among equals, the latest. */
export function byUrgency(one: ChatPartner, other: ChatPartner): number {
  const [unread, otherUnread] = [one.unreadCount ?? 0, other.unreadCount ?? 0]
  if (!unread === !otherUnread && one.lastMessage && other.lastMessage) {
    return other.lastMessage.date - one.lastMessage.date
  }
  return otherUnread - unread
}
