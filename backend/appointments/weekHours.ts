import { minutesOfClock } from '@/core/formats/clock'
import type { AvailabilityRange } from '@/types/practice'
import { weekdayCodes, type Week } from '../people/week'
import { day, minute } from '../server/time'

/** A little more than the two months that a profile shows. */
const daysAhead = 63

export interface Hour {
  startDate: number
  endDate: number
  range: AvailabilityRange
}

/** The sessions that a week holds, day by day from today on, absences or not. Without a zone it is this machine's. */
export function hoursByDay(week: Week, timeZone: string | undefined, now: number): Hour[][] {
  // The hours are in UTC and don't follow a change of the clocks, so today's offset serves for every day.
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

/** By how much the zone's clocks are ahead of UTC. */
function offsetOf(timeZone: string | undefined, moment: number): number {
  const clock = new Intl.DateTimeFormat('en', { timeZone, timeZoneName: 'longOffset' })
  const [, sign, time = '00:00'] = /GMT([+-])(\d\d:\d\d)/.exec(clock.format(moment)) ?? []
  return (sign === '-' ? -1 : 1) * minutesOfClock(time) * minute
}

/** The first moment from `moment` on at which a UTC clock shows the time. */
const next = (time: string, moment: number) =>
  moment + ((minutesOfClock(time) * minute - (moment % day) + day) % day)

/**
 * A range lies on the day that holds its middle: a change of the clocks may have pushed one end over midnight. What
 * is left over at its end is too short for a session.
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

/** Where two ranges of a day lie on each other, the earlier session stays. */
const withoutOverlap = (kept: Hour[], hour: Hour) =>
  hour.startDate < (kept.at(-1)?.endDate ?? 0) ? kept : [...kept, hour]
