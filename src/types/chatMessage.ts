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
  key: symbol
  partnerId: number
  partnerName: string
  userRole: string
  date: number
  /** As it was typed. */
  text: string
  fileName?: string
  form: FormData
  /** Its last attempt has failed. */
  isGivenUp?: boolean
}

export interface AcceptedMessage {
  partnerId: number
  message: ChatMessage
  limit?: MessageReceipt['freeMsgNumberDetails']
}
