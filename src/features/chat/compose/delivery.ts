import { eventBus } from '@/core/eventBus'
import { notify, type Dismiss } from '@/core/notices/notify'
import { logFailure } from '@/core/notices/tellFailure'
import { sessionToken } from '@/core/personalData'
import { failureText } from '@/core/requests/failureText'
import { TransportError } from '@/core/requests/request'
import { dismissRequestFailure, isRefusal } from '@/core/requests/requestFailure'
import { getI18n, getStore } from '@/core/sharedInstances'
import type { MessageReceipt, UnsentMessage } from '@/types/chatMessage'
import { postMessage } from '../chatRequests'
import { isSelected } from '../usePartner'
import { findArrived, newestBefore, noteNewest } from './arrival'
import { dropMessage, keepMessage, keptMessages } from './keptMessages'

const ATTEMPTS = 8
const PAUSE = 10_000
/** What a page has sent just before it went away may still be arriving. */
const ARRIVAL = 3000

/** The notice of a message that was given up stands until that message is tried again. */
const givenUpNotices = new Map<string, Dismiss>()

/** The texts to one partner go in the order in which they were written. So do the files, which hold up no text. */
const queues = new Map<string, Promise<unknown>>()

/**
 * Sends a message, again and again if need be, wherever the user goes meanwhile. Until it is accepted it stands among
 * the store's unsent ones. Resolves with nothing when it was refused, or when the last attempt has failed.
 */
export function deliver(unsent: UnsentMessage, firstPause = 0): Promise<MessageReceipt | undefined> {
  if (unsent.isGivenUp) dismissRequestFailure()
  givenUpNotices.get(unsent.key)?.()
  const message = { ...unsent, isGivenUp: false, refusal: undefined }
  keep(message)

  const queue = `${message.partnerId} ${!!message.fileName}`
  const delivery = Promise.resolve(queues.get(queue)).then(() => insist(message, firstPause))
  queues.set(queue, delivery)
  return delivery
}

/** Goes on with what was on its way when the tab loaded another page. Another user's messages are forgotten. */
export async function deliverKept(): Promise<void> {
  const { uuid } = await getStore().dispatch('userInfo/getUserInfo')
  for (const { owner, ...message } of keptMessages().values()) {
    const unsent = { ...message, token: sessionToken() }
    if (owner !== uuid) dropMessage(message.key)
    else if (message.refusal) keep(unsent)
    else void deliver(unsent, unsent.sentAfter === undefined ? 0 : ARRIVAL)
  }
}

/** Another tab may have signed somebody else in. */
const isOwn = ({ token }: UnsentMessage) => token === sessionToken()

function keep(message: UnsentMessage): void {
  getStore().commit('messages/keepUnsent', message)
  if (isOwn(message)) keepMessage(message)
}

function drop({ key }: UnsentMessage): void {
  getStore().commit('messages/dropUnsent', key)
  dropMessage(key)
}

async function insist(message: UnsentMessage, firstPause: number): Promise<MessageReceipt | undefined> {
  for (let attempt = 1; attempt <= ATTEMPTS; attempt++) {
    const pause = attempt > 1 ? PAUSE : firstPause
    if (pause) await new Promise((resolve) => setTimeout(resolve, pause))
    if (!isOwn(message)) break
    // It was forgotten with its session, or another page of this tab has delivered it.
    if (!keptMessages().has(message.key)) return void drop(message)

    const receipt = await send(message).catch((error: unknown) => {
      logFailure(error)
      if (isRefused(error)) message.refusal = failureText(error)
    })
    if (message.refusal) break
    if (receipt) return settle(message, receipt)
  }
  giveUp(message)
}

/** After a first attempt it may be there already: that is asked before the next. */
async function send(message: UnsentMessage): Promise<MessageReceipt> {
  const arrived = message.sentAfter !== undefined && (await findArrived(message))
  if (arrived) return { sentMessage: arrived }
  if (message.fileName && !message.file) leaveOutFile(message)
  message.sentAfter ??= await newestBefore(message)
  if (!isOwn(message)) throw new Error('Somebody else is signed in')
  keep(message)
  return postMessage(message)
}

/** Loading another page has taken the file away. What was written with it still goes. */
function leaveOutFile(message: UnsentMessage): void {
  const text = getI18n().t('app.chat.fileNotKept', { file: message.fileName, name: message.partnerName })
  notify.error({ text, permanent: true })
  message.fileName = undefined
  if (message.text.trim()) return
  drop(message)
  throw new Error('The message was a file alone')
}

/** The back end said no. Any other failure leaves open what became of the message. */
function isRefused(error: unknown): boolean {
  if (!(error instanceof TransportError)) return isRefusal(error as object)
  return error.status >= 400 && error.status < 500 && ![408, 429].includes(error.status)
}

function giveUp(message: UnsentMessage): void {
  const { key, partnerId, partnerName, refusal } = message
  keep({ ...message, isGivenUp: true })
  // The message itself says why it was refused.
  if (refusal && isSelected(partnerId)) return
  const text = getI18n().t('app.chat.givenUp', { name: partnerName })
  givenUpNotices.set(key, notify.error({ text, permanent: true }))
}

function settle(message: UnsentMessage, receipt: MessageReceipt): MessageReceipt {
  const { state, commit } = getStore()
  const { partnerId, userRole, date } = message
  const { id, message: text, docID, obfuscated } = receipt.sentMessage

  drop(message)
  const accepted = { id, date, message: text, docID, senderRole: userRole.toUpperCase() }
  noteNewest(partnerId, [accepted])
  if (isSelected(partnerId)) {
    commit('messages/updateSelectedUserToMessage', {
      ...state.messages.selectedUserToMessage,
      lastMessage: { date, message: text },
      lastMessageID: id,
    })
  }
  eventBus.emit('chatMessageAccepted', { partnerId, message: accepted, limit: receipt.freeMsgNumberDetails })
  if (obfuscated) notify.error({ text: getI18n().t('messages.illegalMessageWaring'), permanent: true })
  return receipt
}
