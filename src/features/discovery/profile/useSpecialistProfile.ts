import { computed, getCurrentScope, onBeforeUnmount, onUnmounted, reactive, watch } from 'vue'
import { useI18n } from 'vue-i18n'
import { useRouter } from 'vue-router'
import { logFailure } from '@/core/notices/tellFailure'
import { rejectIfEmpty } from '@/core/requests/rejectIfEmpty'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import { profileHead } from './profileHead'
import { useFreeSlots } from './useFreeSlots'
import { useReviews, type UsePart } from './useReviews'

export type ProfilePage = ReturnType<typeof useSpecialistProfile>

/** Loads all that a specialist's profile shows, and clears it when the user leaves the page. */
export function useSpecialistProfile(pemixUrl: string, showsAllReviews: () => boolean) {
  const { state, commit, dispatch } = useStore()
  const router = useRouter()
  const { locale } = useI18n()
  const scope = getCurrentScope()!
  const hasLeft = new Promise<void>((resolve) => onUnmounted(resolve))

  const model = computed(() => state.specialistProfile.profileModel)
  const profile = computed(() => model.value.profile)
  /** Undefined while the store still holds the details of another specialist, whom another screen has loaded. */
  const details = computed(() => {
    const held = state.appointments.specialistDetails
    return held?.userID === profile.value.userID ? held : undefined
  })

  async function open() {
    await rejectIfEmpty(dispatch('specialistProfile/getProfileModel', { pemixUrl }))
    if (scope.active && !profile.value.userID) await router.replace({ name: '404' })
  }
  let opened: Promise<void> | undefined
  const load = useLoad(() => (opened = open()), { prefetch: 'vital' })

  const usePart: UsePart = (ask, follows) =>
    useLoad(
      async () => {
        // Only the server waits for the profile. In the browser, `follows` repeats this load when the profile arrives.
        if (import.meta.env.SSR) await opened
        if (profile.value.userID) await ask(profile.value.userID)
      },
      { follows: () => `${profile.value.userID} ${follows?.()}`, prefetch: true },
    )

  /** The details say whether this client may book, so they are loaded again after a login. */
  let wasLoggedIn = false
  async function loadDetails() {
    const isLoggedIn = !!state.userInfo.isLoggedIn
    const renew = isLoggedIn !== wasLoggedIn
    const loaded = await dispatch('appointments/getSpecialistDetails', { pemixURL: pemixUrl, renew })
    wasLoggedIn = isLoggedIn
    return loaded
  }

  const tellHead = () =>
    details.value && void dispatch('pageMeta/setMeta', profileHead(model.value, details.value))
  // The router resets the title when the page with all reviews opens, and when it closes.
  watch(showsAllReviews, tellHead)

  async function introduce() {
    if (!details.value) return
    tellHead()
    const question = { pemixUrl, language: locale.value }
    await dispatch('specialistProfile/loadPaidChatProducts', question).catch(logFailure)
  }
  watch(details, introduce)

  usePart(async () => {
    await loadDetails()
    // On the server, Vue runs no watchers, so the one above doesn't call this.
    if (import.meta.env.SSR) await introduce()
  })

  const articles = usePart(async () => {
    const before = state.pemixBlog.specialistPosts
    const { profileID: specialistId } = profile.value
    if (!specialistId) return
    await dispatch('pemixBlog/getPostsBySpecialistId', { specialistId, page: 1, count: 10 })
    if (state.pemixBlog.specialistPosts === before) throw new Error('The articles could not be loaded')
  })

  const reviews = useReviews(usePart, showsAllReviews)
  const freeSlots = useFreeSlots()

  onBeforeUnmount(() => {
    commit('specialistProfile/updateProfileModel', {})
    commit('specialistProfile/updatePaidChatProducts', null)
    commit('appointments/updateSpecialistDetails', null)
    commit('pemixBlog/updateSpecialistPosts', [])
  })

  return reactive({
    pemixUrl,
    hasFailed: computed(() => load.status === 'failed'),
    load: load.retry,
    model,
    profile,
    details,
    freeSlots,
    reviews,
    name: computed(() => [profile.value.fName, profile.value.lName].filter(Boolean).join(' ')),
    /** Undefined until the articles have loaded. */
    posts: computed(() => (articles.status === 'loaded' ? state.pemixBlog.specialistPosts : undefined)),
    /** Resolves with the specialist's details, or with undefined as soon as the user leaves the page. */
    getDetails: () => Promise.race([loadDetails(), hasLeft]),
  })
}
