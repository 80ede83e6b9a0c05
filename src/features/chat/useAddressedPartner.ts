import { computed, onBeforeUnmount, reactive } from 'vue'
import { useRoute } from 'vue-router'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import { askPartner } from './chatRequests'
import { usePartner } from './usePartner'

/** Selects the chat partner whose id is in the URL of the messages page. */
export function useAddressedPartner() {
  const { commit } = useStore()
  const route = useRoute()
  const { partnerId } = usePartner()
  const id = computed(() => route.params.partnerId as string | undefined)

  async function select(isWanted: () => boolean) {
    if (!id.value || Number(id.value) === partnerId.value) return
    commit('messages/clearSelectedUserToMessage')
    const partner = await askPartner(id.value)
    if (isWanted()) commit('messages/updateSelectedUserToMessage', partner)
  }
  const load = useLoad(select, { follows: id })

  // Deselects the chat partner when the user leaves the page. Otherwise, the app would show no notice of the partner's
  // next messages.
  onBeforeUnmount(() => commit('messages/clearSelectedUserToMessage'))

  return reactive({ id, load })
}
