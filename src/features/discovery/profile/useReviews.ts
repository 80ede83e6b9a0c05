import { computed, onBeforeUnmount, reactive, ref } from 'vue'
import { useRouter } from 'vue-router'
import { useSending } from '@/core/requests/useSending'
import { useStore } from '@/store'

/** How many reviews the profile shows at first. */
export const FEW_REVIEWS = 3
/** How many reviews the page with all reviews loads at once. */
export const REVIEWS_PER_PAGE = 10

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
  const router = useRouter()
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

  /** After Back, as many reviews load at once as before. Otherwise, the page would be too short to scroll back. */
  const firstAmount = () =>
    showsAll() ? Number(router.options.history.state.reviews ?? REVIEWS_PER_PAGE) : FEW_REVIEWS

  const first = usePart((userID) => {
    clear()
    return ask(userID, firstAmount())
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

  function loadPage() {
    // `firstAmount` reads this number from the browser's history.
    history.replaceState({ ...history.state, reviews: list.value.length + REVIEWS_PER_PAGE }, '')
    return load(REVIEWS_PER_PAGE)
  }

  return reactive({
    list,
    total,
    isLoading: computed(() => isLoadingMore.value || first.status === 'loading'),
    hasMore: computed(() => list.value.length < total.value),
    loadPage,
    showMore: () => send(() => load(FEW_REVIEWS)),
    showLess: () => commit('appointments/setTestimonials', list.value.slice(0, FEW_REVIEWS)),
    canShowMore: computed(() => total.value > list.value.length && list.value.length < 2 * FEW_REVIEWS),
    canShowLess: computed(() => list.value.length > FEW_REVIEWS),
  })
}
