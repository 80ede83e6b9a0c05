import { useHead, type Head } from '@unhead/vue'
import { useStore } from '@/store'

/** Keeps the document's head in step with the store's `pageMeta` module, which every page fills. */
export function usePageHead(): void {
  const { getters } = useStore()
  useHead(() => getters['pageMeta/getParsedMeta'] as Head)
}
