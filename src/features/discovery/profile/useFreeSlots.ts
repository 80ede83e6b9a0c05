import { date } from 'quasar'
import { computed, reactive, ref } from 'vue'
import { logFailure } from '@/core/notices/tellFailure'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import type { LoadStatus } from '@/core/requests/useLoad'
import { useStore } from '@/store'

/**
 * Loads the times at which a specialist is free within a month from today. If there are none, loads those of the month
 * after that.
 */
export function useFreeSlots(isWanted: () => boolean) {
  const { state, commit, dispatch } = useStore()
  const slots = computed(() => state.specialistProfile.monthApps)
  const status = ref<LoadStatus>('loading')
  // The booking page leaves its times in the store, and they can be those of another specialist or month.
  commit('specialistProfile/updateMonthApps', { slots: [] })

  async function loadMonth(profileId: number, now: Date, monthsAhead: number): Promise<boolean> {
    const boundary = (months: number) => date.addToDate(now, { months }).getTime()
    const month = { start: boundary(monthsAhead), end: boundary(monthsAhead + 1) }
    try {
      await dispatch('specialistProfile/getAvailabilitySlots', { profileId, month })
      return true
    } catch (error) {
      logFailure(error)
      return false
    }
  }

  async function load() {
    const { userID } = state.specialistProfile.profileModel.profile
    if (!userID) return
    if (status.value === 'failed') dismissRequestFailure()
    const now = date.startOfDate(new Date(), 'minute')
    let hasLoaded = true
    for (const monthsAhead of [0, 1]) {
      // The old times stay until the new ones arrive.
      if (!slots.value.length) status.value = 'loading'
      hasLoaded = await loadMonth(userID, now, monthsAhead)
      if (!isWanted()) return
      // After a failure, the next month isn't loaded: the specialist would seem to be busy until then.
      if (slots.value.length || !hasLoaded) break
    }
    status.value = slots.value.length || hasLoaded ? 'loaded' : 'failed'
  }

  return reactive({ slots, status, load })
}
