import { computed, ref } from 'vue'
import { onBeforeRouteUpdate, useRoute } from 'vue-router'
import { usePemixRoute } from '@/core/navigation/pemixRoute'
import { rejectIfEmpty } from '@/core/requests/rejectIfEmpty'
import { get } from '@/core/requests/services'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import { scaleSlug, type ListedScale } from '@/store/parts/scaleCards'

const loadTakenScales = () => get<ListedScale[]>('ASSESSMENTS', '/scale/all/for/user')

/** The tests that the user has taken, and the results of the one that is chosen. */
export function useScaleHistory() {
  const { dispatch } = useStore()
  const pemixRoute = usePemixRoute()

  const slug = ref(String(useRoute().params.slug ?? ''))
  onBeforeRouteUpdate(({ params }) => void (slug.value = String(params.slug ?? '')))

  const scales = useLoad(async () =>
    (await loadTakenScales()).map((scale) => ({ label: scale.name, value: scaleSlug(scale).toLowerCase() })),
  )
  const history = useLoad(
    async () => (slug.value ? rejectIfEmpty(dispatch('assessment/getHistory', slug.value)) : undefined),
    { follows: slug },
  )

  /** Chooses a test. The first choice doesn't change the URL, so that "Back" leaves the page. */
  function choose(next: string) {
    if (slug.value) pemixRoute({ name: 'scaleHistory', params: { slug: next } })
    else slug.value = next
  }

  const hasTaken = (scale: string) => !!scales.reply?.some(({ value }) => value === scale.toLowerCase())

  const hasNone = computed(() => {
    if (!slug.value) return scales.status === 'loaded' && !scales.reply?.length
    if (history.status === 'loaded') return !history.reply?.series?.length
    // The request also fails for a test that the user never took, or that doesn't exist. A retry wouldn't help then.
    return history.status === 'failed' && scales.status === 'loaded' && !hasTaken(slug.value)
  })

  return { slug, scales, history, choose, hasNone }
}
