/** One message of a conversation. */
export interface ChatMessage {
  id?: number
  date: number
  /** Markup. */
  message: string
  senderRole: string
  /** The attached file; 0 is none. */
  docID?: number
}

/** Some messages, counted from the newest. */
export interface ConversationPage {
  conversation?: ChatMessage[]
  myPhoto?: string
  partyPhoto?: string
}

/** What the socket's "sendMessage" carries. */
export interface LiveMessage {
  /** The conversation partner, not the message. */
  id: number | string
  myOwnMessage?: boolean
  fromName?: string
  /** Parts separated by ";"; the second is the sender's name. */
  sender?: string
  message: string
  senderRole: string
  receiverRole: string
  docID?: number
}

/** The reply to a message that was accepted. */
export interface MessageReceipt {
  sentMessage: {
    id: number
    /** As it is stored. */
    message: string
    docID?: number
    /** Contact details were masked in it. */
    obfuscated?: boolean
  }
  /** When the specialist limits free messages: `id` is their number a day, `data` the profile's slug. */
  freeMsgNumberDetails?: { id: number; data: string }
}

/** A message that the back end hasn't accepted yet. */
export interface UnsentMessage {
  key: string
  partnerId: number
  partnerName: string
  userRole: string
  /** The partner's, as far as the conversation's window was told. */
  receiverRole: string | null
  date: number
  /** As it was typed. */
  text: string
  fileName?: string
  file?: File
  /** What else the back end is told with it. */
  details: Record<string, string>
  /** The newest message of the conversation before this one first left. From then on it may have arrived. */
  sentAfter?: number
  /** What was accepted since then. */
  others?: number[]
  /** Its last attempt has failed. */
  isGivenUp?: boolean
  /** Why the back end doesn't take it. */
  refusal?: string
}

export interface AcceptedMessage {
  partnerId: number
  message: ChatMessage
  limit?: MessageReceipt['freeMsgNumberDetails']
}
