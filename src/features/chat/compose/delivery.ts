import { eventBus } from '@/core/eventBus'
import { notify } from '@/core/notices/notify'
import { logFailure } from '@/core/notices/tellFailure'
import { getI18n, getStore } from '@/core/sharedInstances'
import type { MessageReceipt, UnsentMessage } from '@/types/chatMessage'
import { postMessage } from '../chatRequests'

const ATTEMPTS = 8
const PAUSE = 10_000

/**
 * Sends a message, again and again if need be, wherever the user goes meanwhile. Until it is accepted it stands among
 * the store's unsent ones. Resolves with nothing when the last attempt has failed.
 */
export async function deliver(unsent: UnsentMessage): Promise<MessageReceipt | undefined> {
  const { commit } = getStore()
  commit('messages/keepUnsent', { ...unsent, isGivenUp: false })

  for (let attempt = 1; attempt <= ATTEMPTS; attempt++) {
    if (attempt > 1) await new Promise((resolve) => setTimeout(resolve, PAUSE))
    const receipt = await postMessage(unsent.userRole, unsent.form).catch(logFailure)
    if (!receipt) continue
    settle(unsent, receipt)
    return receipt
  }

  commit('messages/keepUnsent', { ...unsent, isGivenUp: true })
  notify.error({ text: getI18n().t('app.chat.givenUp', { name: unsent.partnerName }), permanent: true })
}

function settle({ key, partnerId, userRole, date }: UnsentMessage, receipt: MessageReceipt): void {
  const { state, commit } = getStore()
  const { id, message, docID, obfuscated } = receipt.sentMessage

  commit('messages/dropUnsent', key)
  const selected = state.messages.selectedUserToMessage
  if (Number(selected.id) === partnerId) {
    commit('messages/updateSelectedUserToMessage', {
      ...selected,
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
