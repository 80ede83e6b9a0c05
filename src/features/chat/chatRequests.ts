import { apiPath } from '@/core/requests/apiPath'
import { getStore } from '@/core/sharedInstances'
import { get, post } from '@/store/requests'
import type { ConversationPage, MessageReceipt } from '@/types/chatMessage'
import type { ChatPartner } from '@/types/chatPartner'

/** Of partners and of messages; a shorter page is the last. */
export const pageSize = () => getStore().getters['settings/LAZY_MESSAGES_COUNT']

export const askPartners = (userRole: string, offset: number, partnerName: string) =>
  post<ChatPartner[]>('PEMIX_V2', apiPath`/user/${userRole}/getPartnersWithMessages`, {
    count: pageSize(),
    offset,
    partnerName,
  })

export async function askPartner(id: string): Promise<ChatPartner> {
  const { obj } = await get<{ obj: ChatPartner }>('PEMIX', apiPath`/messages/userDetails/${id}`)
  return { ...obj, id: Number(id) }
}

interface PageQuestion {
  userID: number
  count: number
  offset: number
  /** The partner's. */
  role?: string
}

/** The back end counts the whole conversation as read from then on. */
export const askConversation = (userRole: string, question: PageQuestion) =>
  post<ConversationPage>('PEMIX_V2', apiPath`/user/${userRole}/getConversation`, question)

export const postMessage = (userRole: string, form: FormData) =>
  post<MessageReceipt>('PEMIX_V2', apiPath`/user/${userRole}/sendMessage`, form)
