import { date } from 'quasar'
import { computed, onBeforeUnmount, onMounted, reactive } from 'vue'
import { logFailure } from '@/core/notices/tellFailure'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import { useLoad, type LoadStatus } from '@/core/requests/useLoad'
import { useStore } from '@/store'

/**
 * The times at which the specialist is free within a month from today or, if there are none, within the month after
 * that. They are loaded in the browser only, since they soon become outdated, and are shown in the browser's time zone.
 */
export function useFreeSlots() {
  const { state, commit, dispatch } = useStore()
  const specialistId = () => state.specialistProfile.profileModel.profile.userID
  const slots = computed(() => state.specialistProfile.monthApps)

  // The booking page leaves its times in the store, and they can be those of another specialist or month.
  const clear = () => commit('specialistProfile/updateMonthApps', { slots: [] })
  clear()
  onBeforeUnmount(clear)

  const load = useLoad(
    async (isWanted): Promise<LoadStatus> => {
      const profileId = specialistId()
      if (!profileId) return 'loading'

      const now = date.startOfDate(new Date(), 'minute')
      const ahead = (months: number) => date.addToDate(now, { months }).getTime()
      const ask = (start: number, end: number) =>
        dispatch('specialistProfile/getAvailabilitySlots', { profileId, month: { start, end } })
      try {
        await ask(ahead(0), ahead(1))
        if (isWanted() && !slots.value.length) await ask(ahead(1), ahead(2))
        return 'loaded'
      } catch (error) {
        // The profile shows this failure itself. If the error were thrown, `useLoad` would add a notice.
        logFailure(error)
        return 'failed'
      }
    },
    { follows: specialistId },
  )

  /** Times that are shown stay "loaded" while they are renewed, and also if that fails. */
  const status = computed(() => {
    if (slots.value.length) return 'loaded'
    return load.status === 'loaded' ? load.reply! : 'loading'
  })

  function retry() {
    dismissRequestFailure()
    void load.retry()
  }

  /** The page may have stayed open for hours, so that the nearest times have passed or can no longer be booked. */
  function renew() {
    const tomorrow = Date.now() + 86_400_000
    if (!document.hidden && slots.value.some(({ startDate }) => startDate < tomorrow)) void load.retry()
  }
  onMounted(() => document.addEventListener('visibilitychange', renew))
  onBeforeUnmount(() => document.removeEventListener('visibilitychange', renew))

  return reactive({ slots, status, retry })
}
