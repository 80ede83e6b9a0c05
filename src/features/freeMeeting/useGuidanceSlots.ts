import { get } from '@/core/requests/services'
import { useLoad } from '@/core/requests/useLoad'
import type { SlotsReply } from '@/types/slot'
import { dayOf, monthsApart, toCalendarSlot, type CalendarSlot, type Month } from './calendarSlots'

const GUIDE_ID = 3
const shortestNotice = 60 * 60 * 1000

function queryFor({ year, month }: Month): string {
  const isCurrent = !monthsApart({ year, month }, dayOf(new Date()))
  const from = isCurrent ? Date.now() + shortestNotice : new Date(year, month).getTime()
  return `from=${from}&to=${new Date(year, month + 1).getTime() - 1}`
}

/** Loads the free times for sessions with Orvia's team, one month at a time. */
export function useGuidanceSlots() {
  let shownMonth: Month = dayOf(new Date())
  /** The range of the loaded times. It isn't asked for twice. */
  let heldQuery = ''

  const load = useLoad(async (isWanted): Promise<CalendarSlot[]> => {
    const query = queryFor(shownMonth)
    if (query === heldQuery) return load.reply!
    const path = `/availableSlots/${GUIDE_ID}?${query}`
    const { slots = [] } = await get<Partial<SlotsReply>>('PEMIX_PUBLIC_V2', path, { credentials: false })
    if (isWanted()) heldQuery = query
    return slots.map(toCalendarSlot)
  })

  function showMonth(month: Month): void {
    shownMonth = month
    void load.retry()
  }

  return { load, showMonth }
}
