import { computed, onScopeDispose } from 'vue'
import { useRouter } from 'vue-router'
import { apiPath } from '@/core/requests/apiPath'
import { createLatest } from '@/core/requests/latestReply'
import { TransportError } from '@/core/requests/request'
import { useLoad } from '@/core/requests/useRequest'
import { get } from '@/store/requests'
import type { MediaSeries } from '@/types/mediaEpisode'

/** The podcast or category that an address names. One that doesn't exist leads to "not found". */
export function useSeries(slug: () => string) {
  const router = useRouter()
  const latest = createLatest()
  onScopeDispose(latest.forget)

  async function ask(): Promise<MediaSeries | undefined> {
    const isWanted = latest.ask()
    try {
      return await get('ENGAGEMENT', apiPath`/media/${slug()}`, { suppressNotifyErrors: [404] })
    } catch (error) {
      if (!(error instanceof TransportError && error.status === 404)) throw error
      // Replaced, so that Back doesn't land here again.
      if (isWanted()) await router.replace({ name: '404' })
    }
  }

  const load = useLoad(ask, { follows: slug })
  return { series: computed(() => (load.face === 'loaded' ? load.reply : undefined)), load }
}
