import { eventBus } from '@/core/eventBus'
import { notify, type Dismiss } from '@/core/notices/notify'
import { logFailure } from '@/core/notices/tellFailure'
import { failureText } from '@/core/requests/failureText'
import { TransportError } from '@/core/requests/request'
import { dismissRequestFailure, isRefusal } from '@/core/requests/requestFailure'
import { hadNoReply } from '@/core/requests/transport'
import { getI18n, getStore } from '@/core/sharedInstances'
import type { MessageReceipt, UnsentMessage } from '@/types/chatMessage'
import { postMessage } from '../chatRequests'
import { isSelected } from '../usePartner'
import { findArrived, newestBefore, noteNewest } from './arrival'
import { dropMessage, isKept, keepMessage, keptMessages } from './keptMessages'

const ATTEMPTS = 8
const PAUSE = 10_000
/** What a page has sent just before it went away may still be arriving. */
const ARRIVAL = 3000
/** So long the next text waits for one without an answer. A file waits longer: two that are stored look alike. */
const LEAD = 2000

/** The notice of a message that was given up stands until that message is tried again. */
const givenUpNotices = new Map<string, Dismiss>()

/** The texts to one partner leave in the order in which they were written. So do the files, which hold up no text. */
const queues = new Map<string, Promise<unknown>>()

/**
 * Sends a message, again and again if need be, wherever the user goes meanwhile. Until it is accepted it stands among
 * the store's unsent ones. Resolves with nothing when it was refused, or when the last attempt has failed.
 */
export function deliver(unsent: UnsentMessage, firstPause = 0): Promise<MessageReceipt | void> {
  if (unsent.isGivenUp) dismissRequestFailure()
  givenUpNotices.get(unsent.key)?.()
  const message = { ...unsent, isGivenUp: false, refusal: undefined }
  keep(message)

  const queue = `${message.partnerId} ${!!message.fileName}`
  let letNextGo!: () => void
  const lead = new Promise<void>((resolve) => (letNextGo = resolve))
  const delivery = Promise.resolve(queues.get(queue)).then(() => insist(message, firstPause, letNextGo))
  queues.set(queue, Promise.race([delivery, lead]))
  return delivery
}

/**
 * Goes on with what was on its way when the tab loaded another page. What was given up waits for the user, and another
 * user's messages are forgotten.
 */
export async function deliverKept(): Promise<void> {
  const { uuid } = await getStore().dispatch('userInfo/getUserInfo')
  for (const { owner, ...message } of keptMessages().values()) {
    if (owner !== uuid) dropMessage(message.key)
    else if (message.isGivenUp) keep(message)
    else void deliver(message, message.sentAfter === undefined ? 0 : ARRIVAL)
  }
}

function keep(message: UnsentMessage): void {
  getStore().commit('messages/keepUnsent', message)
  keepMessage(message)
}

function drop({ key }: UnsentMessage): void {
  getStore().commit('messages/dropUnsent', key)
  dropMessage(key)
}

async function insist(
  message: UnsentMessage,
  firstPause: number,
  letNextGo: () => void,
): Promise<MessageReceipt | void> {
  for (let attempt = 1; attempt <= ATTEMPTS; attempt++) {
    const pause = attempt > 1 ? PAUSE : firstPause
    if (pause) await new Promise((resolve) => setTimeout(resolve, pause))
    const lead = message.fileName ? undefined : setTimeout(letNextGo, LEAD)
    try {
      // Forgotten with its session, the words stay on the screen, to be copied.
      if (!isKept(message.key) && !(await getStore().dispatch('userInfo/getIsLoggedIn', true))) break
      const receipt = await send(message)
      return receipt ? settle(message, receipt) : drop(message)
    } catch (error) {
      logFailure(error)
      if (isRefused(error)) return giveUp(message, failureText(error))
      // While the line is down, the order holds when this one tries again before the next is sent.
      if (attempt === 1 || hadNoReply(error)) clearTimeout(lead)
    }
  }
  giveUp(message)
}

/** After a first attempt it may be there already: that is asked before the next. Without a receipt, nothing is left to send. */
async function send(message: UnsentMessage): Promise<MessageReceipt | void> {
  const arrived = message.sentAfter !== undefined && (await findArrived(message))
  if (arrived) return { sentMessage: arrived }
  // Another page of this tab has seen to it, before Back returned to this one.
  if (!isKept(message.key)) return
  if (message.fileName && !message.file) {
    tellLostFile(message)
    message.fileName = undefined
    if (!message.text.trim()) return
  }
  message.sentAfter ??= await newestBefore(message)
  keep(message)
  return postMessage(message)
}

/** Loading another page has taken the file away. What was written with it still goes. */
function tellLostFile({ fileName: file, partnerName: name }: UnsentMessage): void {
  notify.error({ text: getI18n().t('app.chat.fileNotKept', { file, name }), permanent: true })
}

/** The back end said no. Any other failure leaves open what became of the message. */
function isRefused(error: unknown): boolean {
  if (!(error instanceof TransportError)) return isRefusal(error as object)
  return error.status >= 400 && error.status < 500 && ![408, 429].includes(error.status)
}

function giveUp(message: UnsentMessage, refusal?: string): void {
  const { key, partnerId, partnerName } = message
  keep({ ...message, isGivenUp: true, refusal })
  // The message itself says why it was refused.
  if (refusal && isSelected(partnerId)) return
  const text = getI18n().t('app.chat.givenUp', { name: partnerName })
  givenUpNotices.set(key, notify.error({ text, permanent: true }))
}

/** An accepted message is none of those that still wait for their reply, however alike they look. */
function tellApart(partnerId: number, id: number): void {
  for (const message of getStore().state.messages.unsent) {
    if (message.partnerId !== partnerId) continue
    message.others = [...(message.others ?? []), id]
    if (isKept(message.key)) keepMessage(message)
  }
}

function settle(message: UnsentMessage, receipt: MessageReceipt): MessageReceipt {
  const { state, commit } = getStore()
  const { partnerId, userRole, date } = message
  const { id, message: text, docID, obfuscated } = receipt.sentMessage

  drop(message)
  tellApart(partnerId, id)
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
