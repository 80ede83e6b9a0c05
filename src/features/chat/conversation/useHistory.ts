import { reactive, ref, shallowRef } from 'vue'
import { logFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import type { ChatMessage, ConversationPage } from '@/types/chatMessage'
import { pageSize } from '../chatRequests'
import type { ShownMessage } from './bubbles'

/** Older pages wait this long after the first one, while the window settles; less after a later first page. */
const [FIRST_PAUSE, LATER_PAUSE] = [1500, 500]

type Status = 'idle' | 'loading' | 'failed'

const withKey = (message: ChatMessage): ShownMessage => ({ ...message, key: Symbol() })

const isSame = (one: ChatMessage, other: ChatMessage) =>
  one.id && other.id ? one.id === other.id : one.date === other.date && one.message === other.message

/** Accepted a moment ago, and not yet shown by the page. */
const isNewerThan = (page: ChatMessage[]) => (held: ChatMessage) =>
  !!held.id && page.every(({ id }) => id && id < held.id!)

/** What the back end has of one conversation: its pages, and the messages that came since. */
export function useHistory(askPage: (offset: number) => Promise<ConversationPage>) {
  const messages = shallowRef<ShownMessage[]>([])
  const photos = ref<Omit<ConversationPage, 'conversation'>>({})
  const status = ref<Status>('idle')
  const olderStatus = ref<Status>('idle')
  const hasOlder = ref(false)

  const latest = createLatest()
  let isCurrent = latest.ask()
  let offset = 0
  let settled: Promise<unknown> | undefined
  /** A live message has no id, so nobody can tell whether a page that was under way holds it. */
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

  /** Takes the place of what is held. False when it has failed, or is no longer wanted. */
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

    // Pages overlap when something was written that this window hasn't heard of.
    const page = reply.conversation ?? []
    const older = page.filter((one) => !messages.value.some((held) => isSame(held, one)))
    messages.value = [...older.map(withKey), ...messages.value]
    offset += page.length
    hasOlder.value = page.length >= pageSize()
  }

  function add(message: ChatMessage) {
    if (message.id && messages.value.some(({ id }) => id === message.id)) return
    hasLiveNews ||= !message.id
    messages.value = [...messages.value, withKey(message)]
    offset++
  }

  /** Whether a page of the newest messages says what is held. Live messages have no id to compare. */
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
    clear,
    loadNewest,
    loadOlder,
    add,
    endsWith,
  })
}
