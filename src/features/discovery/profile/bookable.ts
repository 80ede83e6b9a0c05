/*
 * Defines what can be booked on a profile, a free time or a paid chat. The presence of `product`
 * marks a chat.
 */
import type { PaidChatProduct } from '@/types/paidChat'
import type { AvailabilitySlot, SessionTypeCode } from '@/types/slot'

/** A paid chat with the specialist. `type` is its title on wide screens. */
type ChatOffer = PaidChatProduct & { type?: string }

export type BookableItem = AvailabilitySlot | ChatOffer

export const isChatOffer = (item: BookableItem): item is ChatOffer => 'product' in item

/**
 * Not every session type needs an entry, so a lookup can give undefined. `text` is a translation
 * key.
 */
export const sessionTypes: Partial<Record<SessionTypeCode, { icon: string; text: string }>> = {
  Online: { icon: 'fi-rr-video-camera', text: 'public.specialistProfile.meetingTypes.online' },
  Offline: { icon: 'fi-rr-marker', text: 'public.specialistProfile.meetingTypes.offline' },
  Both: { icon: 'fi-rr-vector', text: 'public.specialistProfile.meetingTypes.any' },
}
