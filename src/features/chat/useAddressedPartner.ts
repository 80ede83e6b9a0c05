import { computed, onBeforeUnmount, reactive, ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { logFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { useStore } from '@/store'
import { askPartner } from './chatRequests'
import { usePartner } from './usePartner'

/** Selects the partner whose id is in the address of the messages page. */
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

  // Messages from the selected partner show no notice, so the selection ends with the page.
  onBeforeUnmount(() => {
    latest.forget()
    commit('messages/clearSelectedUserToMessage')
  })

  return reactive({ id, hasFailed, select })
}
