import { computed, reactive, ref } from 'vue'
import { dayOf, monthsApart, type Day, type Month } from './calendarSlots'

const displayedNoOfMonths = 13

const lengthOf = ({ year, month }: Month) => new Date(year, month + 1, 0).getDate()

/** The months and days that the calendar shows, and the selected day, which is never in the past. */
export function useCalendarDays(chosenDay?: Day) {
  const today = dayOf(new Date())
  const selected = ref(chosenDay ?? today)

  const months = Array.from({ length: displayedNoOfMonths }, (_, place): Month => {
    const { year, month } = dayOf(new Date(today.year, today.month - 1 + place))
    return { year, month }
  })
  const days = computed(() =>
    Array.from({ length: lengthOf(selected.value) }, (_, place): Day => ({
      ...selected.value,
      day: place + 1,
    })),
  )

  /** The distance from the current month or day: negative in the past, 0 for the current one. */
  const monthFromNow = (month: Month) => monthsApart(month, today)
  const dayFromNow = (day: Day) => monthFromNow(day) || day.day - today.day

  function selectMonth(month: Month): void {
    const firstDay = monthFromNow(month) ? 1 : today.day
    selected.value = { ...month, day: Math.max(firstDay, Math.min(selected.value.day, lengthOf(month))) }
  }

  const monthIndex = computed(() => monthsApart(selected.value, months[0]!))
  return reactive({ selected, months, monthIndex, days, monthFromNow, dayFromNow, selectMonth })
}
