import { computed, onBeforeUnmount, reactive, ref } from 'vue'
import { logFailure } from '@/core/notices/tellFailure'
import { useStore } from '@/store'

const FEW = 3

/** What clients wrote about a specialist: the first three and three more, or all of them page by page. */
export function useReviews(userID: number, showsAll: boolean) {
  const { state, commit, dispatch } = useStore()
  const list = computed(() => state.appointments.testimonials)
  const total = computed(() => state.appointments.testimonialsCount)
  const isLoading = ref(false)

  async function load(amount: number) {
    const index = list.value.length
    isLoading.value = true
    try {
      const payload = { userID, amount, index }
      await dispatch('appointments/getTestimonials', { payload, getMoreReviews: index > 0 })
    } finally {
      isLoading.value = false
    }
  }

  onBeforeUnmount(() => {
    commit('appointments/updateTestimonialsCount', 0)
    commit('appointments/setTestimonials', [])
  })

  load(showsAll ? 10 : FEW).catch(logFailure)

  return reactive({
    list,
    total,
    isLoading,
    hasMore: computed(() => list.value.length < total.value),
    loadPage: () => load(10),
    showMore: () => load(FEW).catch(logFailure),
    showLess: () => commit('appointments/setTestimonials', list.value.slice(0, FEW)),
    canShowMore: computed(() => total.value > list.value.length && list.value.length < 2 * FEW),
    canShowLess: computed(() => list.value.length > FEW),
  })
}
