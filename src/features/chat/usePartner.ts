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

/** Whether this partner's conversation is open. Unlike `usePartner`, this also works outside of components. */
export const isSelected = (partnerId: number) =>
  Number(getStore().state.messages.selectedUserToMessage.id) === partnerId
