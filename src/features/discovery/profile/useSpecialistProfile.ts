import { computed, onBeforeUnmount, reactive, watch } from 'vue'
import { useI18n } from 'vue-i18n'
import { useRouter } from 'vue-router'
import { createLatest } from '@/core/latestReply'
import { useStore } from '@/store'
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

  const model = computed(() => state.specialistProfile.profileModel)
  const profile = computed(() => model.value.profile)
  const details = computed(() => state.appointments.specialistDetails)
  const freeSlots = useFreeSlots(isHere)

  const loadDetails = () => dispatch('appointments/getSpecialistDetails', { pemixURL: pemixUrl })

  async function load() {
    await dispatch('specialistProfile/getProfileModel', { pemixUrl })
    if (!isHere()) return
    const { userID, profileID } = profile.value
    if (!userID) return router.replace({ name: '404' })

    loadDetails().catch(console.error)
    void freeSlots.load()
    if (profileID) {
      void dispatch('pemixBlog/getPostsBySpecialistId', { specialistId: profileID, page: 1, count: 10 })
    }
  }

  watch(details, (loaded) => {
    if (!loaded) return
    void dispatch('pageMeta/setMeta', profileHead(model.value, loaded))
    dispatch('specialistProfile/loadPaidChatProducts', { pemixUrl, language: locale.value }).catch(
      console.error,
    )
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
    model,
    profile,
    details,
    freeSlots,
    name: computed(() => [profile.value.fName, profile.value.lName].filter(Boolean).join(' ')),
    posts: computed(() => state.pemixBlog.specialistPosts),
    /** Asks again when the details failed before; resolves with nothing once the page is left. */
    async getDetails() {
      const loaded = await loadDetails()
      return isHere() ? loaded : undefined
    },
  })
}
