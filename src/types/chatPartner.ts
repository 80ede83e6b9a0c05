/** Somebody to write to. */
export interface ChatPartner {
  /** The user id. Compare it as a number: an address gives a text. */
  id?: number | string
  name: string
  /** The role in which the partner receives the message. */
  receiverRole?: string
  /** Slug of a specialist's public profile; elsewhere `pemixUrl`, `providerUrl` or `profileURL`. */
  pemixURL?: string
  imgSrc?: string
  userUUID?: string
  /** Messages from this partner that the user hasn't read. */
  unreadCount?: number
  /** Its text is markup. */
  lastMessage?: { date: number; message: string }
  lastMessageID?: number
}
