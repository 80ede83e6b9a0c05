import { apiPath } from '@/core/requests/apiPath'
import { getStore } from '@/core/sharedInstances'
import { get, post, uploadTimeout } from '@/core/requests/services'
import type { ConversationPage, MessageReceipt, UnsentMessage } from '@/types/chatMessage'
import type { ChatPartner } from '@/types/chatPartner'

/** How many chat partners or messages the back end returns at once. If it returns fewer, there are no more. */
export const pageSize = () => getStore().getters['settings/LAZY_MESSAGES_COUNT']

/** Options for requests that the app sends by itself: if they fail, no notice disturbs the user. */
export const backgroundOptions = { inBackground: true, suppressNotifyErrors: true, timeout: 20_000 }

export const askPartners = (
  userRole: string,
  offset: number,
  partnerName: string,
  options?: typeof backgroundOptions,
) => {
  const question = { count: pageSize(), offset, partnerName }
  const path = apiPath`/user/${userRole}/getPartnersWithMessages`
  return post<ChatPartner[]>('PEMIX_V2', path, question, options)
}

export async function askPartner(id: string): Promise<ChatPartner> {
  const { obj } = await get<{ obj: ChatPartner }>('PEMIX', apiPath`/messages/userDetails/${id}`)
  return { ...obj, id: Number(id) }
}

interface PageQuestion {
  userID: number
  count: number
  offset: number
  /** The role of the chat partner, whose id is `userID`. */
  role?: string
}

/** Loads a page of a conversation. The back end then marks the whole conversation as read. */
export const askConversation = (
  userRole: string,
  question: PageQuestion,
  options?: typeof backgroundOptions,
) => post<ConversationPage>('PEMIX_V2', apiPath`/user/${userRole}/getConversation`, question, options)

/** The timeout for messages without a file, in milliseconds. */
const TEXT_TIMEOUT = 20_000

export function postMessage({ userRole, partnerId, text, receiverRole, details, file }: UnsentMessage) {
  const form = new FormData()
  // The back end expects the partner's id as `clientID`, even if the partner is a specialist.
  const fields = { clientID: partnerId, comments: text, receiverRole, ...details }
  for (const [name, value] of Object.entries(fields)) form.set(name, String(value))
  if (file) form.set('file', file)
  return post<MessageReceipt>('PEMIX_V2', apiPath`/user/${userRole}/sendMessage`, form, {
    timeout: file ? uploadTimeout(file) : TEXT_TIMEOUT,
    // The chat shows the reason for a refusal below the message, so the usual error notice is turned off.
    suppressNotifyErrors: [400],
  })
}
