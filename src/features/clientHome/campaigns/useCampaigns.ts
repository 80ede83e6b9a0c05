import { useTimeout } from 'quasar'
import { computed, ref } from 'vue'
import { useLoad } from '@/core/requests/useLoad'
import { getCampaigns } from '../homeRequests'

/** How long the page waits for the campaigns, in milliseconds. */
const PATIENCE = 3000

/**
 * Loads the campaigns for the top of the page. If they appeared late, they would move what the user is about to tap. So
 * the page is hidden until `areCampaignsSettled`.
 */
export function useCampaigns() {
  const load = useLoad(getCampaigns)

  const isOverdue = ref(false)
  useTimeout().registerTimeout(() => (isOverdue.value = true), PATIENCE)

  return {
    campaigns: computed(() => load.reply ?? []),
    areCampaignsSettled: computed(() => load.status !== 'loading' || isOverdue.value),
  }
}
