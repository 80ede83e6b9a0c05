import { computed } from 'vue'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'

/** Returns all psychological tests, and loads them if they aren't in the store yet. */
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
