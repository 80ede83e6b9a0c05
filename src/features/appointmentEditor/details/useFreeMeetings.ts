import { computed, reactive, ref, watch } from 'vue'
import { freeMeetingsFor, longestFreeMeeting } from '@/core/formats/freeMeetings'
import { useStore } from '@/store'
import { durationOf, minutesOf } from '../durations'
import type { Draft } from './draft'

/** Counts how many free meetings the specialist can still give. */
export function useFreeMeetings(draft: Draft) {
  const store = useStore()
  const settings = computed(() => store.getters['userInfo/profileSettingsWithoutClients'])

  const cost = computed(() => (draft.free ? freeMeetingsFor(minutesOf(draft.duration)) : 0))
  /** The free meetings that this appointment has already used up, if it was saved before. */
  const costBefore = ref(cost.value)
  const available = computed(() => {
    const { freeMeets } = settings.value
    return freeMeets === undefined ? undefined : freeMeets + costBefore.value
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
    costBefore.value = 0
  }

  return reactive({ available, remaining, keep })
}
