import { date } from 'quasar'
import { computed, reactive, ref, watch } from 'vue'
import { logFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import type { LoadStatus } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import { useVisit } from '../visit/useVisit'
import { dayOf, timeOptionsOf, toTimeOption, type TimeOption } from './timeOptions'

/** The day and the time of the meeting, among the specialist's slots of that day's month. */
export function useTimeChoice() {
  const { state, dispatch } = useStore()
  const visit = useVisit()
  const latest = createLatest()

  const meeting = computed(() => state.booking.bookingAppDetails)
  const day = ref(dayOf(meeting.value.startDate))
  watch(meeting, ({ startDate }) => (day.value = dayOf(startDate)))

  const monthStatus = ref<LoadStatus>('loading')
  /** Until then the store holds another month's, or another specialist's. */
  const slots = computed(() => (monthStatus.value === 'loaded' ? state.specialistProfile.monthApps : []))
  const days = computed(() => slots.value.map(({ startDate }) => dayOf(startDate)))
  const options = computed(() => timeOptionsOf(slots.value, day.value))

  async function loadMonth(): Promise<void> {
    const isWanted = latest.ask()
    const shown = date.extractDate(day.value, 'YYYY/MM/DD')
    const start = Math.max(+date.startOfDate(shown, 'month'), +date.startOfDate(new Date(), 'day'))
    const month = { start, end: +date.endOfDate(shown, 'month') }
    const profileId = state.booking.bookingSpecialistDetails.providerUserId ?? ''
    monthStatus.value = 'loading'
    try {
      await dispatch('specialistProfile/getAvailabilitySlots', { profileId, month })
      if (isWanted()) monthStatus.value = 'loaded'
    } catch (error) {
      logFailure(error)
      if (isWanted()) monthStatus.value = 'failed'
    }
  }
  watch(() => day.value.slice(0, 'YYYY/MM'.length), loadMonth, { immediate: true })
  // Somebody else has taken it, and perhaps others too.
  watch(
    () => visit.refusedChoice,
    (reason) => reason && loadMonth(),
  )

  /** Stands in the field while its details are on their way. */
  const picked = ref<TimeOption>()
  watch(
    () => visit.choiceStatus,
    (status) => status !== 'loading' && (picked.value = undefined),
  )
  /** The field never shows a time but the one that is booked, or about to be. */
  const time = computed(() => {
    const shown = visit.choiceStatus === 'loaded' ? toTimeOption(meeting.value) : picked.value
    return dayOf(shown?.value) === day.value ? shown : undefined
  })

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

  return reactive({ day, days, options, time, monthStatus, loadMonth, chooseTime })
}
