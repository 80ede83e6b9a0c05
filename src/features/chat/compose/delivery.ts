import { eventBus } from '@/core/eventBus'
import { isFresh } from '@/core/isFresh'
import { notify, type Dismiss } from '@/core/notices/notify'
import { logFailure } from '@/core/notices/tellFailure'
import { failureText } from '@/core/requests/failureText'
import { dismissRequestFailure, isRefusal } from '@/core/requests/requestFailure'
import { hadNoReply, TransportError } from '@/core/requests/transport'
import { getI18n, getStore } from '@/core/sharedInstances'
import type { MessageReceipt, UnsentMessage } from '@/types/chatMessage'
import { postMessage } from '../chatRequests'
import { isConversationInView, isSelected } from '../usePartner'
import { findArrived, newestBefore, noteNewest } from './arrival'
import { dropMessage, isKept, storeMessage, storedMessages } from './storedMessages'

const ATTEMPTS = 8
const PAUSE = 10_000
/**
 * In milliseconds. A message that was sent just before the previous page closed may still be on its way. The app waits
 * this long before it checks whether the message has arrived.
 */
const ARRIVAL = 3000
/**
 * In milliseconds. After this time, the next text is sent even if the back end hasn't confirmed the previous text. A
 * file waits until the previous file is confirmed or has failed. Otherwise the app couldn't tell which of the two has
 * arrived.
 */
const LEAD = 2000
/** In milliseconds. After this time, a message that couldn't be sent is deleted. */
const WEEK = 7 * 24 * 3_600_000

/**
 * Functions that close the notices of failed messages, by the messages' keys. They are called when a message is sent
 * again.
 */
const givenUpNotices = new Map<string, Dismiss>()

/**
 * The last delivery in each queue. Every chat partner has one queue for texts and one for files, so that texts don't
 * wait for files.
 */
const queues = new Map<string, Promise<unknown>>()

/**
 * Sends a message, and tries again if that fails, even after the user has left the chat. Until the back end accepts the
 * message, the store lists it as unsent. Resolves with nothing if the message was refused, or if the last attempt has
 * failed.
 */
export function deliver(unsent: UnsentMessage, firstPause = 0): Promise<MessageReceipt | void> {
  if (unsent.isGivenUp) dismissRequestFailure()
  givenUpNotices.get(unsent.key)?.()
  // `resumeDelivery` gives up old messages, but not one that the user has just sent again.
  const date = isFresh(unsent.date) ? unsent.date : Date.now()
  const message = { ...unsent, date, isGivenUp: false, refusal: undefined }
  getStore().commit('messages/keepUnsent', message)
  storeMessage(message)

  const queue = `${message.partnerId} ${!!message.fileName}`
  let letNextGo!: () => void
  const lead = new Promise<void>((resolve) => (letNextGo = resolve))
  const delivery = Promise.resolve(queues.get(queue)).then(() => insist(message, firstPause, letNextGo))
  queues.set(queue, Promise.race([delivery, lead]))
  return delivery
}

/**
 * Continues to send the messages that were on their way when the previous page was left or closed. Messages whose last
 * attempt had failed wait a week for the user to retry. Messages of another user are deleted.
 */
export async function resumeDelivery(): Promise<void> {
  const { uuid } = await getStore().dispatch('userInfo/getUserInfo')
  for (const { owner, ...message } of storedMessages().values()) {
    const isOver = message.isGivenUp && Date.now() - message.date > WEEK
    if (owner !== uuid || isOver) dropMessage(message.key)
    else if (message.isGivenUp) keep(message)
    else if (!isFresh(message.date)) void giveUp(message)
    else void deliver(message, message.sentAfter === undefined ? 0 : ARRIVAL)
  }
}

/**
 * Doesn't send a message from an earlier day, such as "Can we meet today at five?". The user is told, unless the message
 * had already arrived.
 */
async function giveUp(message: UnsentMessage): Promise<void> {
  const hasArrived = message.sentAfter !== undefined && (await findArrived(message).catch(logFailure))
  if (hasArrived) drop(message)
  else markAsFailed(message)
}

function keep(message: UnsentMessage): void {
  getStore().commit('messages/keepUnsent', message)
  // After a log-out, the message must not be stored again.
  if (isKept(message.key)) storeMessage(message)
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
  let hasNotice = false
  for (let attempt = 1; attempt <= ATTEMPTS; attempt++) {
    const pause = attempt > 1 ? PAUSE : firstPause
    if (pause) await new Promise((resolve) => setTimeout(resolve, pause))
    if (hasNotice) dismissRequestFailure()
    const nextTextTimer = message.fileName ? undefined : setTimeout(letNextGo, LEAD)
    try {
      // After the login session has ended, the message isn't sent. It stays on the screen for the user to copy.
      if (!isKept(message.key) && !(await getStore().dispatch('userInfo/getIsLoggedIn', true))) break
      const receipt = await send(message)
      return receipt ? settle(message, receipt) : drop(message)
    } catch (error) {
      logFailure(error)
      if (isRefused(error)) return markAsFailed(message, failureText(error))
      // An attempt without any reply shows no notice. What is on the screen then belongs to another request.
      hasNotice = !(error instanceof TransportError) || !!error.response
      // Stops the timer that would send the next text. Otherwise, the texts could arrive in the wrong order.
      if (attempt === 1 || hadNoReply(error)) clearTimeout(nextTextTimer)
    }
  }
  markAsFailed(message)
}

/** Sends a message, unless an earlier attempt has already arrived. Returns the back end's receipt. */
async function send(message: UnsentMessage): Promise<MessageReceipt | void> {
  const arrived = message.sentAfter !== undefined && (await findArrived(message))
  if (arrived) return { sentMessage: arrived }
  // If the Back button has restored this page, another page may have sent or deleted the message meanwhile.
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

/**
 * A file can't be stored, so it is lost when the tab loads another page. The text that was written with it is still
 * sent.
 */
function tellLostFile({ fileName: file, partnerName: name }: UnsentMessage): void {
  notify.error({ text: getI18n().t('app.chat.fileNotKept', { file, name }), permanent: true })
}

/** Whether the back end has refused the message. After any other error, it may have stored the message nevertheless. */
function isRefused(error: unknown): boolean {
  if (!(error instanceof TransportError)) return isRefusal(error as object)
  return error.status >= 400 && error.status < 500 && ![408, 429].includes(error.status)
}

function markAsFailed(message: UnsentMessage, refusal?: string): void {
  const { key, partnerId, partnerName } = message
  keep({ ...message, isGivenUp: true, refusal })
  // If the user sees the conversation, it already shows why the message was refused, so no notice is needed.
  if (refusal && isConversationInView(partnerId)) return
  const text = getI18n().t('app.chat.givenUp', { name: partnerName })
  givenUpNotices.set(key, notify.error({ text, permanent: true }))
}

/** Makes sure that both messages are sent if the user writes the same text twice, such as "Yes". */
function tellApart(partnerId: number, sentId: number): void {
  for (const message of getStore().state.messages.unsent) {
    if (message.partnerId !== partnerId) continue
    message.others = [...(message.others ?? []), sentId]
    if (isKept(message.key)) storeMessage(message)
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
