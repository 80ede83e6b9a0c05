import { computed, onUnmounted, ref } from 'vue'
import { useLoad } from '@/core/requests/useLoad'
import { getCampaigns } from '../homeRequests'

/** How long the page waits, in milliseconds. */
const PATIENCE = 3000

/**
 * Loads the campaigns for the top of the page, where the box to join a meeting is shown, too. If these appeared late,
 * they would move what the user is about to tap. So the page is hidden until `isTopSettled`.
 */
export function useCampaigns() {
  const load = useLoad(getCampaigns)

  const areAppointmentsSettled = ref(false)
  const isOverdue = ref(false)
  const timer = setTimeout(() => (isOverdue.value = true), PATIENCE)
  onUnmounted(() => clearTimeout(timer))

  return {
    campaigns: computed(() => load.reply ?? []),
    areAppointmentsSettled,
    isTopSettled: computed(
      () => (load.status !== 'loading' && areAppointmentsSettled.value) || isOverdue.value,
    ),
  }
}
