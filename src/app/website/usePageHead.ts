import { useHead, type Head } from '@unhead/vue'
import { useStore } from '@/store'

/** Draws the page's head, of which every page tells in the store. */
export function usePageHead(): void {
  const { getters } = useStore()
  useHead(() => getters['pageMeta/getParsedMeta'] as Head)
}
