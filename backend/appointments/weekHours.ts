import { minutesOfClock } from '@/core/formats/clock'
import type { AvailabilityRange } from '@/types/practice'
import { weekdayCodes, type Week } from '../people/week'

const minute = 60_000
const day = 24 * 60 * minute

/** A little more than the two months that a profile shows. */
const daysAhead = 63

export interface Hour {
  startDate: number
  endDate: number
  range: AvailabilityRange
}

/** The sessions that a week holds, day by day from today on, absences or not. Without a zone it is this machine's. */
export function hoursByDay(week: Week, timeZone: string | undefined, now: number): Hour[][] {
  const clock = new Intl.DateTimeFormat('en', { timeZone, timeZoneName: 'longOffset' })
  const today = Math.floor((now + offsetAt(clock, now)) / day) * day

  return Array.from({ length: daysAhead }, (_, days) => {
    const date = today + days * day
    const code = weekdayCodes[new Date(date).getUTCDay()]
    const weekday = week.weekdays.find((one) => one.checked && one.code.toUpperCase() === code)
    if (!weekday) return []
    const midnight = date - offsetAt(clock, date + day / 2)
    return weekday.range
      .flatMap((range) => cut(range, midnight, week.meetingDuration * minute))
      .sort((one, other) => one.startDate - other.startDate)
      .reduce(withoutOverlap, [])
  })
}

/** By how much the zone's clocks are ahead of UTC. */
function offsetAt(clock: Intl.DateTimeFormat, moment: number): number {
  const [, sign, time = '00:00'] = /GMT([+-])(\d\d:\d\d)/.exec(clock.format(moment)) ?? []
  return (sign === '-' ? -1 : 1) * minutesOfClock(time) * minute
}

/** The first moment from `moment` on at which a UTC clock shows the time. */
const next = (time: string, moment: number) =>
  moment + ((minutesOfClock(time) * minute - (moment % day) + day) % day)

/** What is left over at the range's end is too short for a session. */
function cut(range: AvailabilityRange, midnight: number, length: number): Hour[] {
  const start = next(range.from, midnight)
  return Array.from({ length: Math.floor((next(range.to, start) - start) / length) }, (_, place) => ({
    startDate: start + place * length,
    endDate: start + (place + 1) * length,
    range,
  }))
}

/** Where two ranges of a day lie on each other, the earlier session stays. */
const withoutOverlap = (kept: Hour[], hour: Hour) =>
  hour.startDate < (kept.at(-1)?.endDate ?? 0) ? kept : [...kept, hour]
