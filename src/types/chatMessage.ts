export interface ChatMessage {
  id?: number
  date: number
  /** HTML. */
  message: string
  senderRole: string
  /** Id of the attached file, or 0 if there is none. */
  docID?: number
}

/** One page of a conversation. The first page contains the newest messages. */
export interface ConversationPage {
  conversation?: ChatMessage[]
  myPhoto?: string
  partyPhoto?: string
}

/** Data of the "sendMessage" event, with which the web socket delivers a new message. */
export interface LiveMessage {
  /** Id of the chat partner, not of the message. */
  id: number | string
  myOwnMessage?: boolean
  fromName?: string
  /** The sender's name is the part after the first ";", as in "4;Ion". */
  sender?: string
  message: string
  senderRole: string
  receiverRole: string
  docID?: number
}

/** The back end's reply when it has accepted a message. */
export interface MessageReceipt {
  sentMessage: {
    id: number
    /** The text as the back end stored it, as HTML. */
    message: string
    docID?: number
    /** The back end replaced contact details in the message with asterisks. */
    obfuscated?: boolean
  }
  /**
   * Set if the specialist limits free messages: `id` is the number per day, `data` the slug of the specialist's
   * profile.
   */
  freeMsgNumberDetails?: { id: number; data: string }
}

/** A message that the user has written, but that the back end hasn't accepted yet. */
export interface UnsentMessage {
  key: string
  partnerId: number
  partnerName: string
  userRole: string
  /** Role of the chat partner to whom the user writes, or null if it isn't known. */
  receiverRole: string | null
  date: number
  /** The text as the user typed it. */
  text: string
  fileName?: string
  file?: File
  /** Further form fields to send with the message. */
  details: Record<string, string>
  /**
   * Id of the newest message in the conversation before this message was first sent. If the reply is lost, the app
   * looks for this message among the messages with a higher id, so that it isn't sent twice.
   */
  sentAfter?: number
  /**
   * Ids of other messages that the user has sent. The app recognises a message by its text, and must not mistake one of
   * these for this message if the user has written "Yes" twice.
   */
  others?: number[]
  /** The last attempt failed, or the back end refused the message. It is only sent again if the user asks for it. */
  isGivenUp?: boolean
  /** Why the back end refused the message. */
  refusal?: string
}

export interface AcceptedMessage {
  partnerId: number
  message: ChatMessage
  limit?: MessageReceipt['freeMsgNumberDetails']
}
