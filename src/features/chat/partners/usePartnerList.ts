import { nextTick, reactive, ref } from 'vue'
import { logFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { useBusEvent } from '@/core/useBusEvent'
import type { LiveMessage } from '@/types/chatMessage'
import type { ChatPartner } from '@/types/chatPartner'
import { askPartners, pageSize } from '../chatRequests'
import { useSocketReceiver } from '../useSocketReceiver'
import { isSameRole } from '../roles'
import { byUrgency } from './partnerOrder'

/**
 * Loads the list of the user's conversation partners page by page, and updates it when messages are sent or received.
 */
export function usePartnerList(userRole: string) {
  const partners = ref<ChatPartner[]>([])
  const searched = ref('')
  const isLoading = ref(false)
  const hasFailed = ref(false)
  const hasMore = ref(false)

  const latest = createLatest()
  let isSameSearch = latest.ask()

  const find = (id: ChatPartner['id']) => partners.value.find((partner) => Number(partner.id) === Number(id))

  /** Adds the loaded chat partners to the list, except for those that it already contains. */
  function take(loaded: ChatPartner[]) {
    const added = loaded.filter(({ id }) => !find(id))
    if (added.length) partners.value = [...partners.value, ...added].sort(byUrgency)
  }

  async function loadPage() {
    const isWanted = isSameSearch
    if (hasFailed.value) dismissRequestFailure()
    isLoading.value = true
    hasFailed.value = false
    try {
      const page = await askPartners(userRole, partners.value.length, searched.value)
      if (!isWanted()) return
      take(page)
      // As soon as `hasMore` is true, `LoadOnScroll` measures the list. By then, the new rows must be rendered.
      await nextTick()
      if (isWanted()) hasMore.value = page.length >= pageSize()
    } catch (error) {
      logFailure(error)
      if (isWanted()) hasFailed.value = true
    } finally {
      if (isWanted()) isLoading.value = false
    }
  }

  let request = Promise.resolve()
  /** Loads the next page. Calls during a running request wait for that request instead of starting another. */
  const loadMore = () => (isLoading.value ? request : (request = loadPage()))

  function search(text: string) {
    if (text.trim() === searched.value) return
    isSameSearch = latest.ask()
    searched.value = text.trim()
    partners.value = []
    hasMore.value = false
    request = loadPage()
  }

  /**
   * Loads the first page again. It contains new conversations, and what was written while the socket was disconnected.
   */
  async function lookAtTop({ renewsRows = false } = {}) {
    const isWanted = isSameSearch
    const page = await askPartners(userRole, 0, searched.value).catch(logFailure)
    if (!page || !isWanted()) return
    if (renewsRows) for (const partner of page) Object.assign(find(partner.id) ?? {}, partner)
    take(page)
  }

  useSocketReceiver('displayNewMessageDashboard', ({ type, data }) => {
    const live = data as LiveMessage | undefined
    if (type !== 'sendMessage' || !live || !isSameRole(live.receiverRole, userRole)) return
    const sender = find(live.id)
    if (sender) {
      sender.unreadCount = (sender.unreadCount ?? 0) + 1
      sender.lastMessage = { date: Date.now(), message: live.message }
    }
    void lookAtTop()
  })

  useBusEvent('messageWebsocketReconnected', () => void lookAtTop({ renewsRows: true }))

  useBusEvent('conversationRead', (partnerId) => {
    const partner = find(partnerId)
    if (partner) partner.unreadCount = 0
  })

  useBusEvent('chatMessageAccepted', ({ partnerId, message: { id, date, message } }) => {
    const partner = find(partnerId)
    if (!partner) return void lookAtTop()
    // If the chat partner has already answered, the list keeps showing the answer.
    if (partner.unreadCount || id! < (partner.lastMessageID ?? 0)) return
    Object.assign(partner, { lastMessage: { date, message }, lastMessageID: id })
    partners.value.sort(byUrgency)
  })

  return reactive({ partners, searched, isLoading, hasFailed, hasMore, find, loadMore, search })
}
