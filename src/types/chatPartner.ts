export interface ChatPartner {
  /** The chat partner's user id. Convert it to a number before comparing it, since an id from a URL is a string. */
  id?: number | string
  name: string
  /** The role in which the chat partner receives messages, such as "PROV" for a specialist. */
  receiverRole?: string
  /** Slug of a specialist's public profile. Other records call it `pemixUrl`, `providerUrl` or `profileURL`. */
  pemixURL?: string
  imgSrc?: string
  userUUID?: string
  unreadCount?: number
  /** `message` is HTML. */
  lastMessage?: { date: number; message: string }
  lastMessageID?: number
}
