import { minutesOfClock } from '@/core/formats/clock'
import type { AvailabilityRange } from '@/types/practice'
import { weekdayCodes, type Week } from '../people/week'
import { day, minute } from '../server/time'

/** A little more than the two months that a specialist's profile shows. */
const daysAhead = 63

export interface Hour {
  startDate: number
  endDate: number
  range: AvailabilityRange
}

/**
 * The sessions that fit into a specialist's weekly hours, for each day from today on. The specialist's absences aren't
 * considered here. Without a time zone, this machine's own is used.
 */
export function hoursByDay(week: Week, timeZone: string | undefined, now: number): Hour[][] {
  // Today's offset is used even for days after the clocks change, as on the page where specialists set their hours.
  const offset = offsetOf(timeZone, now)
  const today = Math.floor((now + offset) / day) * day

  return Array.from({ length: daysAhead }, (_, days) => {
    const date = today + days * day
    const code = weekdayCodes[new Date(date).getUTCDay()]
    const weekday = week.weekdays.find((one) => one.checked && one.code.toUpperCase() === code)
    if (!weekday) return []
    return weekday.range
      .flatMap((range) => cut(range, date - offset, week.meetingDuration * minute))
      .sort((one, other) => one.startDate - other.startDate)
      .reduce(withoutOverlap, [])
  })
}

/** How far the zone's time is ahead of UTC, in milliseconds. */
function offsetOf(timeZone: string | undefined, moment: number): number {
  const clock = new Intl.DateTimeFormat('en', { timeZone, timeZoneName: 'longOffset' })
  const [, sign, time = '00:00'] = /GMT([+-])(\d\d:\d\d)/.exec(clock.format(moment)) ?? []
  return (sign === '-' ? -1 : 1) * minutesOfClock(time) * minute
}

/** If `time` is "09:30", returns the next 09:30 in UTC, at or after `moment`. */
const next = (time: string, moment: number) =>
  moment + ((minutesOfClock(time) * minute - (moment % day) + day) % day)

/**
 * Divides a range of working hours into sessions. Time left at the end is dropped. A range that crosses midnight
 * belongs to the day on which most of it lies.
 */
function cut(range: AvailabilityRange, midnight: number, length: number): Hour[] {
  const span = ((minutesOfClock(range.to) - minutesOfClock(range.from)) * minute + day) % day
  const start = next(range.from, midnight - span / 2)
  return Array.from({ length: Math.floor(span / length) }, (_, place) => ({
    startDate: start + place * length,
    endDate: start + (place + 1) * length,
    range,
  }))
}

/** If two sessions overlap, only the earlier one is kept. */
const withoutOverlap = (kept: Hour[], hour: Hour) =>
  hour.startDate < (kept.at(-1)?.endDate ?? 0) ? kept : [...kept, hour]
