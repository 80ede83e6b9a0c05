import { computed, onBeforeUnmount, reactive, ref } from 'vue'
import { useSending } from '@/core/requests/useSending'
import { useStore } from '@/store'

const FEW = 3

/**
 * A function that loads one part of a specialist's profile, such as the reviews. It calls `ask` once the profile has
 * loaded, and again when the result of `follows` changes.
 */
export type UsePart = (
  ask: (userID: number) => Promise<unknown>,
  follows?: () => unknown,
) => { status: string }

export type Reviews = ReturnType<typeof useReviews>

/**
 * Clients' reviews of a specialist. The profile shows three, and three more on request. The page with all reviews loads
 * them while the user scrolls.
 */
export function useReviews(usePart: UsePart, showsAll: () => boolean) {
  const { state, commit, dispatch } = useStore()
  const list = computed(() => state.appointments.testimonials)
  const total = computed(() => state.appointments.testimonialsCount)
  const isLoadingMore = ref(false)
  const { send } = useSending()

  const ask = (userID: number, amount: number, index = 0) =>
    dispatch('appointments/getTestimonials', {
      payload: { userID, amount, index },
      getMoreReviews: index > 0,
    })

  function clear() {
    commit('appointments/updateTestimonialsCount', 0)
    commit('appointments/setTestimonials', [])
  }
  onBeforeUnmount(clear)

  const first = usePart((userID) => {
    clear()
    return ask(userID, showsAll() ? 10 : FEW)
  }, showsAll)

  async function load(amount: number) {
    const { userID } = state.specialistProfile.profileModel.profile
    isLoadingMore.value = true
    try {
      if (userID) await ask(userID, amount, list.value.length)
    } finally {
      isLoadingMore.value = false
    }
  }

  return reactive({
    list,
    total,
    isLoading: computed(() => isLoadingMore.value || first.status === 'loading'),
    hasMore: computed(() => list.value.length < total.value),
    loadPage: () => load(10),
    showMore: () => send(() => load(FEW)),
    showLess: () => commit('appointments/setTestimonials', list.value.slice(0, FEW)),
    canShowMore: computed(() => total.value > list.value.length && list.value.length < 2 * FEW),
    canShowLess: computed(() => list.value.length > FEW),
  })
}
