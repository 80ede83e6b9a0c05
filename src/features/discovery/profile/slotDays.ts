/*
 * Turns free times into labelled days. `slotDays` collects them in a map with one entry per local
 * calendar day, and `labelsOf` names a day when its first slot turns up.
 */
import { date } from 'quasar'
import { getI18n } from '@/core/sharedInstances'
import type { AvailabilitySlot } from '@/types/slot'

interface SlotDay {
  /** "Today", "Tomorrow", or the beginning of the weekday's name. */
  weekDay: string
  dayMonth: string
  slots: AvailabilitySlot[]
}

/**
 * The order matches `getDay()`, where Sunday is 0.
 */
const weekDays = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday']

/** Groups the free times by day, and keeps their order. */
export function slotDays(slots: AvailabilitySlot[], now = new Date()): SlotDay[] {
  const days = new Map<string, SlotDay>()
  for (const slot of slots) {
    const start = new Date(slot.startDate)
    const key = start.toDateString()
    const day = days.get(key) ?? { ...labelsOf(start, now), slots: [] }
    day.slots.push(slot)
    days.set(key, day)
  }
  // A map keeps the order of insertion, so days appear in the order of their first slots.
  return [...days.values()]
}

function labelsOf(day: Date, now: Date) {
  const { t } = getI18n()
  // Compares calendar days, not spans of 24 hours.
  const isIn = (days: number) => date.isSameDate(day, date.addToDate(now, { days }), 'day')
  const name = t(`provider.specialistProfile.availability.weekdays.${weekDays[day.getDay()]}`)
  return {
    weekDay: isIn(0) ? t('helpStore.today') : isIn(1) ? t('helpStore.tomorrow') : name.slice(0, 3),
    dayMonth: date.formatDate(day, 'DD MMM'),
  }
}
