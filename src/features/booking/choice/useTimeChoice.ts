import { date } from 'quasar'
import { computed, reactive, ref, watch, watchSyncEffect } from 'vue'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import { useVisit } from '../visit/useVisit'
import { dayOf, timeOptionsOf, toTimeOption, type TimeOption } from './timeOptions'

/** The day and time of the meeting. The client chooses among the specialist's free times in the selected month. */
export function useTimeChoice() {
  const { state, dispatch } = useStore()
  const visit = useVisit()

  const meeting = computed(() => state.booking.bookingAppDetails)
  // The visit holds the selected day, because a login renders this form again.
  const day = computed({
    get: () => visit.day || dayOf(meeting.value.startDate),
    set: (selected) => (visit.day = selected),
  })

  const load = useLoad(
    () => {
      const shown = date.extractDate(day.value, 'YYYY/MM/DD')
      const start = Math.max(+date.startOfDate(shown, 'month'), +date.startOfDate(new Date(), 'day'))
      const month = { start, end: +date.endOfDate(shown, 'month') }
      const profileId = state.booking.bookingSpecialistDetails.providerUserId ?? ''
      return dispatch('specialistProfile/getAvailabilitySlots', { profileId, month })
    },
    { follows: () => day.value.slice(0, 'YYYY/MM'.length) },
  )
  /** While a month is loading, the store still holds the times of another month or specialist. */
  const slots = computed(() => (load.status === 'loaded' ? state.specialistProfile.monthApps : []))
  const days = computed(() => slots.value.map(({ startDate }) => dayOf(startDate)))
  const options = computed(() => timeOptionsOf(slots.value, day.value))

  // If somebody else has taken the chosen time, other times may be gone, too. So the month is loaded again. This happens
  // before the client is told of it, since `retry` can remove notices.
  watch(
    () => visit.refusedChoice,
    (reason) => reason && load.retry(),
    { flush: 'sync' },
  )

  /** The time that the client has just chosen, while its price and other details are loading. */
  const picked = ref<TimeOption>()
  watch(
    () => visit.choiceStatus,
    (status) => status !== 'loading' && (picked.value = undefined),
  )
  watch(meeting, ({ startDate }) => {
    // While the chosen time was loading, the client may have selected another day. That day stays.
    if (startDate !== picked.value?.value) visit.day = ''
  })
  /** The time in the field. It is empty if the client has changed the day but not chosen a time yet. */
  const time = computed(() => {
    const shown = visit.choiceStatus === 'loaded' ? toTimeOption(meeting.value) : picked.value
    return dayOf(shown?.value) === day.value ? shown : undefined
  })
  // Synchronous, because the parent component renders before other watchers run here.
  watchSyncEffect(() => (visit.isTimeChosen = !!time.value))

  function chooseTime(option: TimeOption): void {
    const { specialistUrl, productId } = visit.purchase
    const { appId, value: slotStart } = option
    picked.value = option
    void visit.choose(
      appId
        ? { name: 'bookingWizard', params: { specialistUrl, appId, productId } }
        : { name: 'bookingWizardSlot', params: { specialistUrl, slotStart, productId } },
    )
  }

  return reactive({ day, days, options, time, load, chooseTime })
}
