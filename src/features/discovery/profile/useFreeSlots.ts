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
  const { state, dispatch } = useStore()
  const slots = computed(() => state.specialistProfile.monthApps)
  const status = ref<LoadStatus>('loading')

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
    let allMonthsLoaded = true
    for (const monthsAhead of [0, 1]) {
      // The old times stay until the new ones arrive.
      if (!slots.value.length) status.value = 'loading'
      allMonthsLoaded = (await loadMonth(userID, now, monthsAhead)) && allMonthsLoaded
      if (!isWanted()) return
      if (slots.value.length) break
    }
    // If no free times were found and a month failed to load, the user can try again.
    status.value = slots.value.length || allMonthsLoaded ? 'loaded' : 'failed'
  }

  return reactive({ slots, status, load })
}
