import { computed, reactive, ref, watch } from 'vue'
import { freeMeetingsFor, longestFreeMeeting } from '@/core/formats/freeMeetings'
import { useStore } from '@/store'
import { durationOf, minutesOf } from '../durations'
import type { Draft } from './draft'

/** How many free meetings the specialist has for the draft, and how many it leaves. */
export function useFreeMeetings(draft: Draft) {
  const store = useStore()
  const settings = computed(() => store.getters['userInfo/profileSettingsWithoutClients'])

  const cost = computed(() => (draft.free ? freeMeetingsFor(minutesOf(draft.duration)) : 0))
  /** An opened free meeting has been counted already. */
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

  /** After a save; what the next appointment costs is counted from what is left. */
  function keep(freeMeets: number | undefined) {
    store.commit('userInfo/updateProfileSettingsWithoutClients', { ...settings.value, freeMeets })
    givenBack.value = 0
  }

  return reactive({ available, remaining, keep })
}
