import { apiPath } from '@/core/requests/apiPath'
import { getStore } from '@/core/sharedInstances'
import { get, post, UPLOAD_TIMEOUT } from '@/core/requests/services'
import type { ConversationPage, MessageReceipt, UnsentMessage } from '@/types/chatMessage'
import type { ChatPartner } from '@/types/chatPartner'

/** Of partners and of messages; a shorter page is the last. */
export const pageSize = () => getStore().getters['settings/LAZY_MESSAGES_COUNT']

/** Asked behind the user's back: a failure is nobody's news, and soon tried again. */
export const quietly = { inBackground: true, suppressNotifyErrors: true, timeout: 20_000 }

export const askPartners = (
  userRole: string,
  offset: number,
  partnerName: string,
  options?: typeof quietly,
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
  /** The partner's. */
  role?: string
}

/** The back end counts the whole conversation as read from then on. */
export const askConversation = (userRole: string, question: PageQuestion, options?: typeof quietly) =>
  post<ConversationPage>('PEMIX_V2', apiPath`/user/${userRole}/getConversation`, question, options)

/** A text is quickly there or lost. */
const TEXT_TIMEOUT = 20_000

export function postMessage({ userRole, partnerId, text, receiverRole, details, file }: UnsentMessage) {
  const form = new FormData()
  // The name is the same for a specialist's id.
  const fields = { clientID: partnerId, comments: text, receiverRole, ...details }
  for (const [name, value] of Object.entries(fields)) form.set(name, String(value))
  if (file) form.set('file', file)
  return post<MessageReceipt>('PEMIX_V2', apiPath`/user/${userRole}/sendMessage`, form, {
    timeout: file ? UPLOAD_TIMEOUT : TEXT_TIMEOUT,
    // The message itself says why it was refused.
    suppressNotifyErrors: [400],
  })
}
