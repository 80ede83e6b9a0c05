import { computed, onBeforeUnmount, reactive, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { logFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { useStore } from '@/store'
import { askPartner } from './chatRequests'
import { usePartner } from './usePartner'

/** Selects the chat partner whose id is in the URL of the messages page. */
export function useAddressedPartner() {
  const { commit } = useStore()
  const route = useRoute()
  const { partnerId } = usePartner()
  const latest = createLatest()

  const id = computed(() => route.params.partnerId as string | undefined)
  const hasFailed = ref(false)

  async function select() {
    const isWanted = latest.ask()
    if (hasFailed.value) dismissRequestFailure()
    hasFailed.value = false
    if (!id.value || Number(id.value) === partnerId.value) return
    commit('messages/clearSelectedUserToMessage')
    try {
      const partner = await askPartner(id.value)
      if (isWanted()) commit('messages/updateSelectedUserToMessage', partner)
    } catch (error) {
      logFailure(error)
      if (isWanted()) hasFailed.value = true
    }
  }
  watch(id, select, { immediate: true })

  // Deselects the chat partner when the user leaves the page. Otherwise, the app would show no notice of the partner's
  // next messages.
  onBeforeUnmount(() => {
    latest.forget()
    commit('messages/clearSelectedUserToMessage')
  })

  return reactive({ id, hasFailed, select })
}
