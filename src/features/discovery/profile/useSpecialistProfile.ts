import { computed, onBeforeUnmount, reactive, ref, watch } from 'vue'
import { useI18n } from 'vue-i18n'
import { useRouter } from 'vue-router'
import { createLatest } from '@/core/requests/latestReply'
import { logFailure } from '@/core/notices/tellFailure'
import { useStore } from '@/store'
import type { BlogPost } from '@/types/blogPost'
import { profileHead } from './profileHead'
import { useFreeSlots } from './useFreeSlots'

export type ProfilePage = ReturnType<typeof useSpecialistProfile>

/** Loads all that a specialist's profile shows, and clears it when the page is left. */
export function useSpecialistProfile(pemixUrl: string) {
  const { state, commit, dispatch } = useStore()
  const router = useRouter()
  const { locale } = useI18n()
  const latest = createLatest()
  const isHere = latest.ask()

  const hasFailed = ref(false)
  const model = computed(() => state.specialistProfile.profileModel)
  const profile = computed(() => model.value.profile)
  const freeSlots = useFreeSlots(isHere)
  /** Other screens may have left those of somebody else. */
  const details = computed(() => {
    const held = state.appointments.specialistDetails
    return held?.userID === profile.value.userID ? held : undefined
  })
  /** Undefined until they have arrived. */
  const posts = ref<BlogPost[]>()
  watch(
    () => state.pemixBlog.specialistPosts,
    (loaded) => (posts.value = loaded),
  )

  /** They say whether this client may book: whoever signs in beside the page is asked about anew. */
  let isKnownClient = state.userInfo.isLoggedIn
  function loadDetails() {
    const { isLoggedIn } = state.userInfo
    if (isLoggedIn !== isKnownClient) commit('appointments/updateSpecialistDetails', null)
    isKnownClient = isLoggedIn
    return dispatch('appointments/getSpecialistDetails', { pemixURL: pemixUrl })
  }

  async function load() {
    hasFailed.value = false
    const found = await dispatch('specialistProfile/getProfileModel', { pemixUrl })
    if (!isHere()) return
    hasFailed.value = !found
    if (!found) return
    const { userID, profileID } = profile.value
    if (!userID) return router.replace({ name: '404' })

    loadDetails().catch(logFailure)
    void freeSlots.load()
    if (profileID) {
      void dispatch('pemixBlog/getPostsBySpecialistId', { specialistId: profileID, page: 1, count: 10 })
    }
  }

  watch(details, (loaded) => {
    if (!loaded) return
    void dispatch('pageMeta/setMeta', profileHead(model.value, loaded))
    dispatch('specialistProfile/loadPaidChatProducts', { pemixUrl, language: locale.value }).catch(logFailure)
  })

  onBeforeUnmount(() => {
    latest.forget()
    commit('specialistProfile/updateProfileModel', {})
    commit('specialistProfile/updateMonthApps', { slots: [] })
    commit('specialistProfile/updatePaidChatProducts', null)
    commit('appointments/updateSpecialistDetails', null)
    commit('pemixBlog/updateSpecialistPosts', [])
  })

  void load()

  return reactive({
    pemixUrl,
    hasFailed,
    load,
    model,
    profile,
    details,
    freeSlots,
    name: computed(() => [profile.value.fName, profile.value.lName].filter(Boolean).join(' ')),
    posts,
    /** Asks again when the details failed before; resolves with nothing once the page is left. */
    async getDetails() {
      const loaded = await loadDetails()
      return isHere() ? loaded : undefined
    },
  })
}
