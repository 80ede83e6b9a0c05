import { onScopeDispose, reactive, shallowRef, watch } from 'vue'
import { tellFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import type { LoadStatus } from '@/core/requests/useLoad'
import { useBusEvent } from '@/core/useBusEvent'
import { loadAppointmentEvents, type AppointmentEvent } from '@/features/appointmentActions'
import type { AppointmentFilter } from '@/types/appointment'
import type { AppointmentStatus } from '@/types/appointmentStatus'

/**
 * Loads the appointments for the filter that `question` returns, and reloads them after changes. Without a filter,
 * nothing is loaded.
 */
export function useAppointmentRows(role: string, question: () => AppointmentFilter | false | undefined) {
  const rows = shallowRef<AppointmentEvent[]>([])
  const status = shallowRef<LoadStatus>('loading')
  const latest = createLatest()

  async function update() {
    const filter = question()
    const isWanted = latest.ask()
    if (!filter) return
    if (status.value === 'failed') dismissRequestFailure()
    status.value = 'loading'
    try {
      const { data } = await loadAppointmentEvents(role, filter)
      if (!isWanted()) return
      rows.value = data
      status.value = 'loaded'
    } catch (error) {
      if (!isWanted()) return
      status.value = 'failed'
      tellFailure(error)
    }
  }

  function setStatus(id: string, status: AppointmentStatus) {
    rows.value = rows.value.map((row) => (row.id === id ? { ...row, status } : row))
  }

  watch(question, update, { immediate: true })
  useBusEvent('reload', update)
  onScopeDispose(() => latest.forget())

  return reactive({ rows, status, update, setStatus })
}

export type AppointmentRows = ReturnType<typeof useAppointmentRows>
