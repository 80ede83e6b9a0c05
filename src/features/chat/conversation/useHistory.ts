import { reactive, ref, shallowRef } from 'vue'
import { logFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import type { ChatMessage, ConversationPage } from '@/types/chatMessage'
import { pageSize } from '../chatRequests'
import type { ShownMessage } from './bubbles'

/**
 * Milliseconds to wait before older messages load, so that the newest ones can be shown first. The wait is longer when
 * the chat has just opened.
 */
const [FIRST_PAUSE, LATER_PAUSE] = [1500, 500]

type Status = 'idle' | 'loading' | 'failed'

const withKey = (message: ChatMessage): ShownMessage => ({ ...message, key: Symbol() })

const isSame = (one: ChatMessage, other: ChatMessage) =>
  one.id && other.id ? one.id === other.id : one.date === other.date && one.message === other.message

const isNewerThan = (page: ChatMessage[]) => (held: ChatMessage) =>
  !!held.id && page.every(({ id }) => id && id < held.id!)

/** Holds the messages of one conversation: those that were loaded, and those that have arrived since. */
export function useHistory(askPage: (offset: number) => Promise<ConversationPage>) {
  const messages = shallowRef<ShownMessage[]>([])
  const photos = ref<Omit<ConversationPage, 'conversation'>>({})
  const status = ref<Status>('idle')
  const olderStatus = ref<Status>('idle')
  const hasOlder = ref(false)
  /**
   * By how many milliseconds the device's clock is slow, judging by the newest messages. This is added to times from that
   * clock. Otherwise, a new message could stand above older ones.
   */
  const clockLag = ref(0)

  const latest = createLatest()
  let isCurrent = latest.ask()
  let offset = 0
  let settled: Promise<unknown> | undefined
  /**
   * True if the web socket has delivered a message while the conversation was loading. The conversation is then loaded
   * again, because the reply may not contain that message.
   */
  let hasLiveNews = false

  function dropReplies() {
    isCurrent = latest.ask()
    status.value = olderStatus.value = 'idle'
    hasOlder.value = false
  }

  function clear() {
    dropReplies()
    messages.value = []
    photos.value = {}
  }

  /**
   * Loads the newest messages, which replace those that are shown. Returns false if the request failed, or if the reply
   * is no longer wanted.
   */
  async function loadNewest(): Promise<boolean> {
    if (status.value === 'failed') dismissRequestFailure()
    dropReplies()
    const isWanted = isCurrent
    status.value = 'loading'
    let reply: ConversationPage | void
    do {
      hasLiveNews = false
      reply = await askPage(0).catch(logFailure)
      if (!isWanted()) return false
    } while (reply && hasLiveNews)
    status.value = reply ? 'idle' : 'failed'
    if (!reply) return false

    const page = reply.conversation ?? []
    clockLag.value = Math.max(0, ...page.map(({ date }) => date - Date.now()))
    // Keeps messages that the user has sent during the request.
    messages.value = [...page.map(withKey), ...messages.value.filter(isNewerThan(page))]
    photos.value = { myPhoto: reply.myPhoto, partyPhoto: reply.partyPhoto }
    offset = messages.value.length
    hasOlder.value = page.length >= pageSize()
    const pause = settled ? LATER_PAUSE : FIRST_PAUSE
    settled = new Promise((resolve) => setTimeout(resolve, pause))
    return true
  }

  async function loadOlder() {
    if (!hasOlder.value || olderStatus.value === 'loading') return
    if (olderStatus.value === 'failed') dismissRequestFailure()
    const isWanted = isCurrent
    olderStatus.value = 'loading'
    await settled
    const reply = isWanted() && (await askPage(offset).catch(logFailure))
    if (!isWanted()) return
    olderStatus.value = reply ? 'idle' : 'failed'
    if (!reply) return

    // New messages shift the page boundaries, so the next page can contain messages that are already shown.
    const page = reply.conversation ?? []
    const older = page.filter((one) => !messages.value.some((held) => isSame(held, one)))
    messages.value = [...older.map(withKey), ...messages.value]
    offset += page.length
    hasOlder.value = page.length >= pageSize()
  }

  /** Adds a new message. Its date comes from the device's clock. */
  function add(message: ChatMessage) {
    if (message.id && messages.value.some(({ id }) => id === message.id)) return
    hasLiveNews ||= !message.id
    messages.value = [...messages.value, withKey({ ...message, date: message.date + clockLag.value })]
    offset++
  }

  /**
   * Whether the last messages shown here are those of the given page. Messages from the web socket have no id, so texts
   * are compared.
   */
  function endsWith(page: ChatMessage[]): boolean {
    const held = messages.value.slice(-page.length)
    return page.every(
      ({ message, senderRole }, place) =>
        message === held[place]?.message && senderRole === held[place]?.senderRole,
    )
  }

  return reactive({
    messages,
    photos,
    status,
    olderStatus,
    hasOlder,
    clockLag,
    clear,
    loadNewest,
    loadOlder,
    add,
    endsWith,
  })
}
