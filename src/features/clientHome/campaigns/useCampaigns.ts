import { computed, onUnmounted, ref } from 'vue'
import { useLoad } from '@/core/requests/useLoad'
import { getCampaigns } from '../homeRequests'

/** How long the page waits for them, in milliseconds. */
const PATIENCE = 800

/** Campaigns stand above all else and would push it from under the finger, so the page shows once `isRoomKnown`. */
export function useCampaigns() {
  const load = useLoad(getCampaigns)

  const isOverdue = ref(false)
  const timer = setTimeout(() => (isOverdue.value = true), PATIENCE)
  onUnmounted(() => clearTimeout(timer))

  return {
    campaigns: computed(() => load.reply ?? []),
    isRoomKnown: computed(() => load.status !== 'loading' || isOverdue.value),
  }
}
