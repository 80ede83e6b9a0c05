import { computed } from 'vue'
import { useNotFound } from '@/core/navigation/notFound'
import { apiPath } from '@/core/requests/apiPath'
import { useLoad } from '@/core/requests/useLoad'
import { get } from '@/core/requests/services'
import type { MediaSeries } from '@/types/mediaEpisode'

/** Loads the podcast or category that the URL names. If it doesn't exist, the user is sent to the "not found" page. */
export function useSeries(slug: () => string) {
  const leaveIfMissing = useNotFound()

  async function ask(isWanted: () => boolean): Promise<MediaSeries | undefined> {
    try {
      return await get('ENGAGEMENT', apiPath`/media/${slug()}`, { suppressNotifyErrors: [404] })
    } catch (error) {
      await leaveIfMissing(error, isWanted)
    }
  }

  const load = useLoad(ask, { follows: slug })
  return { series: computed(() => (load.status === 'loaded' ? load.reply : undefined)), load }
}
