/** Somebody to write to. */
export interface ChatPartner {
  id?: number | string
  name: string
  /** The role in which the partner receives the message. */
  receiverRole: string
  /** Slug of a specialist's public profile; elsewhere `pemixUrl`, `providerUrl` or `profileURL`. */
  pemixURL?: string
  imgSrc?: string
  userUUID?: string
  lastMessage?: string
}
