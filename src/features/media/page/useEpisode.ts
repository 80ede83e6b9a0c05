import { computed, onScopeDispose, ref, watch } from 'vue'
import { useNotFound } from '@/core/navigation/notFound'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { apiPath } from '@/core/requests/apiPath'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import { get } from '@/core/requests/services'
import type { MediaEpisode, MediaType } from '@/types/mediaEpisode'

export interface EpisodeAddress {
  type: Exclude<MediaType, 'READ'>
  seriesSlug: string
  mediaSlug: string
  season: string
}

/**
 * Loads the episode that the URL names, and loads it again when the user logs in. If it doesn't exist, the user is sent
 * to the "not found" page.
 */
export function useEpisode(address: EpisodeAddress) {
  const leaveIfMissing = useNotFound()
  const { getters } = useStore()
  let isFirst = true

  async function ask(isWanted: () => boolean): Promise<MediaEpisode | undefined> {
    if (!isFirst && isWanted()) loadingOverlay.show()
    isFirst = false
    const path = apiPath`/media/${address.seriesSlug}/episode/${address.mediaSlug}`
    try {
      return await get('ENGAGEMENT', path, { suppressNotifyErrors: [404] })
    } catch (error) {
      await leaveIfMissing(error, isWanted)
    } finally {
      if (isWanted()) loadingOverlay.hide()
    }
  }

  const load = useLoad(ask, { follows: () => [address.seriesSlug, address.mediaSlug].join('/') })
  watch(
    () => getters['userInfo/isLoggedIn'],
    (isLoggedIn, was) => isLoggedIn && was === false && load.retry(),
  )
  onScopeDispose(loadingOverlay.hide)

  return { episode: computed(() => (load.status === 'loaded' ? load.reply : undefined)), load }
}

/** The request paths for related episodes. Videos have no related episodes. */
const neighbourhoods = {
  PODCAST: ({ seriesSlug, season }: EpisodeAddress) => apiPath`/media/${seriesSlug}/season/${season}`,
  'SELF-HELP': ({ seriesSlug }: EpisodeAddress) => apiPath`/media/${seriesSlug}`,
  WATCH: () => '',
}

/** Loads up to three other episodes of the same season, or other exercises of the same category. */
export function useNeighbours(address: EpisodeAddress) {
  const path = () => neighbourhoods[address.type](address)
  const ask = () => get<{ episodes?: MediaEpisode[] }>('ENGAGEMENT', path(), { suppressNotifyErrors: [404] })
  const load = useLoad(async () => (path() ? ask() : undefined), { follows: path })
  /** The episodes that the user has finished on this page. In the loaded data, they aren't marked as watched yet. */
  const finished = ref<string[]>([])

  const neighbours = computed(() => {
    const episodes = (load.status === 'loaded' && load.reply?.episodes) || []
    const others = episodes.filter(({ slug }) => slug !== address.mediaSlug).slice(0, 3)
    return others.map((one) => ({ ...one, watched: one.watched || finished.value.includes(one.slug) }))
  })
  return { neighbours, markFinished: () => finished.value.push(address.mediaSlug) }
}
