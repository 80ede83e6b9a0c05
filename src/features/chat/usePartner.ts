import { computed } from 'vue'
import { getStore } from '@/core/sharedInstances'
import { useStore } from '@/store'

/** Whose conversation is open. Watch the id: the record is replaced for the same person too. */
export function usePartner() {
  const { state } = useStore()
  const partner = computed(() => state.messages.selectedUserToMessage)
  return { partner, partnerId: computed(() => Number(partner.value.id) || undefined) }
}

/** For code that goes on wherever the user is. */
export const isSelected = (partnerId: number) =>
  Number(getStore().state.messages.selectedUserToMessage.id) === partnerId
