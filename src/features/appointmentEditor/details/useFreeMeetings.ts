import { computed, reactive, ref, watch } from 'vue'
import { freeMeetingsFor, longestFreeMeeting } from '@/core/formats/freeMeetings'
import { useStore } from '@/store'
import { durationOf, minutesOf } from '../durations'
import type { Draft } from './draft'

/** How many free meetings a specialist has available for the draft, and how many remain after it. */
export function useFreeMeetings(draft: Draft) {
  const store = useStore()
  const settings = computed(() => store.getters['userInfo/profileSettingsWithoutClients'])

  const cost = computed(() => (draft.free ? freeMeetingsFor(minutesOf(draft.duration)) : 0))
  /** The free meetings that the opened appointment already uses. They count as available while it is edited. */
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
