import { computed, onMounted, reactive, shallowRef, watch, type Ref } from 'vue'
import { useI18n } from 'vue-i18n'
import { eventBus } from '@/core/eventBus'
import type { ShortRole } from '@/core/navigation/roleOfArea'
import { useUnsavedChanges } from '@/core/navigation/useUnsavedChanges'
import { logFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { useBusEvent } from '@/core/useBusEvent'
import { useStore } from '@/store'
import type { LiveMessage } from '@/types/chatMessage'
import { askConversation, pageSize, backgroundOptions } from '../chatRequests'
import { isArrivalOf, noteNewest } from '../compose/arrival'
import { isKept } from '../compose/storedMessages'
import { isClient, isSameRole } from '../roles'
import { usePartner } from '../usePartner'
import { groupMessages, type ShownMessage } from './bubbles'
import { useHistory } from './useHistory'

export type Conversation = ReturnType<typeof useConversation>

/**
 * Loads the conversation with the selected chat partner, and starts afresh when the partner changes. Loading marks the
 * messages as read, so it waits until the chat is visible.
 */
export function useConversation(
  roles: { userRole: ShortRole; receiverRole?: string },
  isInView: Readonly<Ref<boolean>>,
  onLoaded: (isOpening: boolean) => void,
) {
  const { t } = useI18n()
  const { state, dispatch } = useStore()
  const { partnerId } = usePartner()
  const latest = createLatest()

  const ask = (userID: number, offset: number, count = pageSize(), options?: typeof backgroundOptions) =>
    askConversation(roles.userRole, { userID, count, offset, role: roles.receiverRole }, options)
  const history = useHistory((offset) => ask(partnerId.value!, offset))
  const greeting = shallowRef<ShownMessage>()

  const unsent = computed(() =>
    state.messages.unsent
      .filter((message) => message.partnerId === partnerId.value)
      .map((message) => {
        const { key, text, userRole } = message
        const date = message.date + history.clockLag
        return { key, date, message: text, senderRole: userRole.toUpperCase(), unsent: message }
      }),
  )
  // Warns the user before the page reloads or closes, if unsent messages would be lost. Texts are usually stored, but
  // files can't be.
  useUnsavedChanges(
    () => unsent.value.some(({ key, unsent }) => (unsent.file && !unsent.isGivenUp) || !isKept(key)),
    { onlyPage: true },
  )
  /**
   * The history and the unsent messages. If a message is in both, because the back end's confirmation was lost, it is
   * shown only once.
   */
  const written = computed(() => [
    ...history.messages,
    ...unsent.value.filter(({ unsent }) => !history.messages.some(isArrivalOf(unsent))),
  ])

  async function load() {
    const id = partnerId.value
    const isWanted = latest.ask()
    const isLoggedIn = await dispatch('userInfo/getIsLoggedIn').catch(logFailure)
    if (!id || !isWanted()) return
    if (isLoggedIn === false) return greet(id, isWanted)
    const isOpening = !history.messages.length
    if (!(await history.loadNewest())) return
    noteNewest(id, history.messages)
    tellRead(id)
    onLoaded(isOpening)
    if (history.messages.length) greeting.value = undefined
    else await greet(id, isWanted)
  }

  /** Shows clients a greeting from the specialist as the first message of a new conversation. */
  async function greet(id: number, isWanted: () => boolean) {
    if (!isClient(roles.userRole) || isClient(roles.receiverRole)) return
    const details = await dispatch('appointments/getSpecialistDetailsById', id).catch(logFailure)
    if (!details || !isWanted()) return
    greeting.value = {
      key: Symbol(),
      date: Math.min(Date.now(), ...written.value.map(({ date }) => date - 1)),
      message: details.proactiveSearchMessage || t('customer.specialistWizard.proactiveSearchDefaultMessage'),
      senderRole: 'PROV',
    }
  }

  /** Requests the conversation, because the back end then marks its messages as read. */
  async function markRead() {
    const id = partnerId.value
    if (id && (await ask(id, 0, 1, backgroundOptions).catch(logFailure))) tellRead(id)
  }

  /**
   * Checks for new messages when the chat is visible again, since the socket doesn't report what the user wrote on
   * another device, nor what arrived while it was disconnected. It reloads the messages only if needed, because that
   * scrolls to the bottom.
   */
  async function comeBack() {
    const id = partnerId.value
    if (!id || !isInView.value) return
    if (!history.messages.length && !greeting.value) return load()
    const reply = await ask(id, 0, pageSize(), backgroundOptions).catch(logFailure)
    if (!reply || id !== partnerId.value) return
    if (history.endsWith(reply.conversation ?? [])) tellRead(id)
    else await reload()
  }

  function tellRead(id: number) {
    eventBus.emit('conversationRead', id)
    dispatch('userInfo/recountNewMessages', roles.userRole).catch(logFailure)
  }

  /** Adds a message from the web socket, if it belongs to this conversation. Returns whether it does. */
  function receive({ id, message, senderRole, receiverRole, docID }: LiveMessage): boolean {
    if (Number(id) !== partnerId.value || !isSameRole(receiverRole, roles.userRole)) return false
    history.add({ date: Date.now(), message, senderRole, docID })
    if (isInView.value) void markRead()
    return true
  }

  function clear() {
    latest.forget()
    history.clear()
    greeting.value = undefined
  }

  const reload = async () => isInView.value && load()

  watch(partnerId, () => {
    clear()
    void reload()
  })
  watch(isInView, comeBack)
  onMounted(reload)

  useBusEvent('chatMessageAccepted', (accepted) => {
    if (accepted.partnerId === partnerId.value) history.add(accepted.message)
  })

  return reactive({
    history,
    isWaiting: computed(
      () => !greeting.value && !written.value.length && (!partnerId.value || history.status === 'loading'),
    ),
    bubbles: computed(() =>
      groupMessages(greeting.value ? [greeting.value, ...written.value] : written.value),
    ),
    /** The greeting that the client has seen. It is sent to the back end along with the first message only. */
    greetingToSend: computed(() => (written.value.length ? undefined : greeting.value?.message)),
    reload,
    comeBack,
    receive,
    clear,
  })
}
