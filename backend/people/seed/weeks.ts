import { fromToday } from '../../server/time'
import type { Practice } from '../person'
import { weekdayCodes, type Week } from '../week'

/**
 * When a specialist can be booked. "nextMonth" means that the specialist is on leave until then. "chatOnly" means that
 * only paid chats can be bought.
 */
export type WeekCase = 'week' | 'nextMonth' | 'none' | 'chatOnly'

/** A time of day when a specialist works. Example: `[9, 17]` is from 9:00 to 17:00 in this machine's time zone. */
export type Hours = [from: number, to: number, serviceType?: string]

interface Seed extends Pick<Practice, 'place' | 'price' | 'currency' | 'billingLegals'> {
  id: number
  free: WeekCase
  hours?: Hours[]
}

const inUtc = (hour: number) => new Date(new Date().setHours(hour, 0)).toISOString().slice(11, 16)

const usualHours = (id: number): Hours[] => [
  [8 + (id % 2), 12],
  [14 + (id % 3), 19],
]

/** Every day is alike, so that the demo has free times on whichever day it is opened. */
export function seededWeek({ id, free, place, price, currency, billingLegals, hours }: Seed): Week {
  const works = free === 'week' || free === 'nextMonth'
  const ranges = () =>
    (hours ?? (works ? usualHours(id) : [[9, 17]])).map(([from, to, serviceType = 'FFS']) => ({
      from: inUtc(from),
      to: inUtc(to),
      isFree: !price,
      billingLegal: billingLegals[0]?.id,
      price,
      currency,
      serviceType,
    }))
  return {
    meetingType: place,
    meetingDuration: 60,
    weekdays: [...weekdayCodes.slice(1), 'SUNDAY'].map((code) => ({ code, checked: works, range: ranges() })),
    outOfOffice:
      free === 'nextMonth' ? [{ checked: true, range: { from: fromToday(0), to: fromToday(36) } }] : [],
  }
}
