import { reactive, ref, shallowRef } from 'vue'
import { useLoad } from '@/core/requests/useLoad'
import type { MediaEpisode, MediaEpisodePage } from '@/types/mediaEpisode'

export type GetMedias = (page: number, count: number, skip: number) => Promise<MediaEpisodePage>

const PAGE_SIZE = 6

/** Loads a list in pages of six items. With a large card, the first page has seven items. */
export function useMediaPages(getMedias: GetMedias, hasLargeCard: boolean) {
  const featured = hasLargeCard ? 1 : 0
  const items = shallowRef<MediaEpisode[]>([])
  const total = ref(0)
  let arrived = 0

  /** Loads the next page. If that fails, the next call tries the same page again. */
  const load = useLoad(async () => {
    const page = arrived + 1
    const reply = await (page === 1
      ? getMedias(page, PAGE_SIZE + featured, 0)
      : getMedias(page, PAGE_SIZE, featured))
    arrived = page
    items.value = [...items.value, ...reply.items]
    if (page === 1) total.value = reply.total
  })

  return reactive({ items, total, load })
}
