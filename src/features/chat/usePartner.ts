import { computed } from 'vue'
import { getStore } from '@/core/sharedInstances'
import { useStore } from '@/store'

/**
 * The partner whose conversation is open. To react to a change of partner, watch `partnerId`, because the `partner`
 * record is also replaced when the person stays the same.
 */
export function usePartner() {
  const { state } = useStore()
  const partner = computed(() => state.messages.selectedUserToMessage)
  return { partner, partnerId: computed(() => Number(partner.value.id) || undefined) }
}

/** Whether this partner is selected. Unlike `usePartner`, this also works outside of components. */
export const isSelected = (partnerId: number) =>
  Number(getStore().state.messages.selectedUserToMessage.id) === partnerId

/**
 * Whether the user sees the conversation with this partner. A partner stays selected while the list of conversations is
 * shown, or while the chat is closed.
 */
export const isConversationInView = (partnerId: number) =>
  isSelected(partnerId) && document.body.classList.contains('body--chatting')
