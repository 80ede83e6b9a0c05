import { eventBus } from '@/core/eventBus'
import { notify, type Dismiss } from '@/core/notices/notify'
import { logFailure } from '@/core/notices/tellFailure'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { getI18n, getStore } from '@/core/sharedInstances'
import type { MessageReceipt, UnsentMessage } from '@/types/chatMessage'
import { postMessage } from '../chatRequests'

const ATTEMPTS = 8
const PAUSE = 10_000

/** The notice of a message that was given up stands until that message is tried again. */
const givenUpNotices = new Map<symbol, Dismiss>()

/**
 * Sends a message, again and again if need be, wherever the user goes meanwhile. Until it is accepted it stands among
 * the store's unsent ones. Resolves with nothing when the last attempt has failed.
 */
export async function deliver(unsent: UnsentMessage): Promise<MessageReceipt | undefined> {
  const { commit } = getStore()
  commit('messages/keepUnsent', { ...unsent, isGivenUp: false })
  givenUpNotices.get(unsent.key)?.()

  for (let attempt = 1; attempt <= ATTEMPTS; attempt++) {
    if (attempt > 1) await new Promise((resolve) => setTimeout(resolve, PAUSE))
    const receipt = await postMessage(unsent.userRole, unsent.form).catch(logFailure)
    if (!receipt) continue
    // Once the user has moved on, the last failure may be another screen's.
    if ((attempt > 1 || unsent.isGivenUp) && isSelected(unsent.partnerId)) dismissRequestFailure()
    settle(unsent, receipt)
    return receipt
  }

  commit('messages/keepUnsent', { ...unsent, isGivenUp: true })
  const text = getI18n().t('app.chat.givenUp', { name: unsent.partnerName })
  givenUpNotices.set(unsent.key, notify.error({ text, permanent: true }))
}

const isSelected = (partnerId: number) =>
  Number(getStore().state.messages.selectedUserToMessage.id) === partnerId

function settle({ key, partnerId, userRole, date }: UnsentMessage, receipt: MessageReceipt): void {
  const { state, commit } = getStore()
  const { id, message, docID, obfuscated } = receipt.sentMessage

  commit('messages/dropUnsent', key)
  if (isSelected(partnerId)) {
    commit('messages/updateSelectedUserToMessage', {
      ...state.messages.selectedUserToMessage,
      lastMessage: { date, message },
      lastMessageID: id,
    })
  }
  eventBus.emit('chatMessageAccepted', {
    partnerId,
    message: { id, date, message, docID, senderRole: userRole.toUpperCase() },
    limit: receipt.freeMsgNumberDetails,
  })
  if (obfuscated) notify.error({ text: getI18n().t('messages.illegalMessageWaring'), permanent: true })
}
