import { computed } from 'vue'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'

/** All tests. Whichever list of them comes first loads them for the others. */
export function useScales() {
  const { state, dispatch } = useStore()
  const scales = computed(() => state.assessment.availableScales)
  const load = useLoad(
    async () => {
      if (!scales.value.length) await dispatch('assessment/requestScales')
    },
    { prefetch: true },
  )
  return { scales, load }
}
