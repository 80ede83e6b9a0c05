import { computed } from 'vue'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'

/** Returns all tests. The first component that needs them loads them into the store for all others. */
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
