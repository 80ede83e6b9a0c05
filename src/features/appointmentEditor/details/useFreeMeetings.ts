import { computed, reactive, ref, watch } from 'vue'
import { freeMeetingsFor, longestFreeMeeting } from '@/core/formats/freeMeetings'
import { useStore } from '@/store'
import { durationOf, minutesOf } from '../durations'
import type { Draft } from './draft'

/**
 * A specialist can give a limited number of free meetings. `available` is how many this appointment may use, and
 * `remaining` is how many are left if it is saved.
 */
export function useFreeMeetings(draft: Draft) {
  const store = useStore()
  const settings = computed(() => store.getters['userInfo/profileSettingsWithoutClients'])

  const cost = computed(() => (draft.free ? freeMeetingsFor(minutesOf(draft.duration)) : 0))
  /** How many free meetings the appointment used when it was opened. It may use them again. */
  const givenBack = ref(cost.value)
  const available = computed(() => {
    const { freeMeets } = settings.value
    return freeMeets === undefined ? undefined : freeMeets + givenBack.value
  })
  const remaining = computed(() => (available.value === undefined ? undefined : available.value - cost.value))

  watch(
    () => draft.duration,
    () => {
      if (available.value === undefined || cost.value <= available.value) return
      const longest = longestFreeMeeting(available.value)
      if (longest >= (settings.value.appMinDuration ?? 1)) draft.duration = durationOf(longest)
    },
  )

  /** After a save, stores how many free meetings are left, so that the next appointment counts from there. */
  function keep(freeMeets: number | undefined) {
    store.commit('userInfo/updateProfileSettingsWithoutClients', { ...settings.value, freeMeets })
    givenBack.value = 0
  }

  return reactive({ available, remaining, keep })
}
