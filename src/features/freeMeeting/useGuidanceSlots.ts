import { reactive, ref } from 'vue'
import { useTellLoadFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import type { LoadStatus } from '@/core/requests/useLoad'
import { get } from '@/core/requests/services'
import type { SlotsReply } from '@/types/slot'
import { dayOf, monthsApart, toCalendarSlot, type CalendarSlot, type Month } from './calendarSlots'

const GUIDE_ID = 3
const shortestNotice = 60 * 60 * 1000

/** Loads the free times for sessions with Orvia's team, one month at a time. */
export function useGuidanceSlots() {
  const latest = createLatest()
  const tellLoadFailure = useTellLoadFailure()
  const slots = ref<CalendarSlot[]>([])
  const status = ref<LoadStatus>('loading')
  let shownMonth: Month = dayOf(new Date())
  let heldQuery = ''

  async function load(wanted = shownMonth): Promise<void> {
    if (status.value === 'failed') dismissRequestFailure()
    const isWanted = latest.ask()
    const { year, month } = (shownMonth = wanted)
    const isCurrent = !monthsApart(wanted, dayOf(new Date()))
    const from = isCurrent ? Date.now() + shortestNotice : new Date(year, month).getTime()
    const query = `from=${from}&to=${new Date(year, month + 1).getTime() - 1}`
    status.value = query === heldQuery ? 'loaded' : 'loading'
    if (query === heldQuery) return

    const path = `/availableSlots/${GUIDE_ID}?${query}`
    const reply = await get<Partial<SlotsReply>>('PEMIX_PUBLIC_V2', path, { credentials: false }).catch(
      tellLoadFailure,
    )
    if (!isWanted()) return
    status.value = reply ? 'loaded' : 'failed'
    if (!reply) return
    heldQuery = query
    slots.value = (reply.slots ?? []).map(toCalendarSlot)
  }

  return reactive({ slots, status, load })
}
