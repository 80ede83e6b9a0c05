import { computed, reactive } from 'vue'
import { useLoad } from '@/core/requests/useLoad'
import { useBusEvent } from '@/core/useBusEvent'
import { loadAppointmentEvents } from '@/features/appointmentActions'
import type { AppointmentFilter } from '@/types/appointment'
import type { AppointmentStatus } from '@/types/appointmentStatus'

/**
 * Loads the appointments for the filter that `question` returns, and reloads them after changes. Without a filter,
 * nothing is loaded, and the status stays "loading".
 */
export function useAppointmentRows(role: string, question: () => AppointmentFilter | false | undefined) {
  const load = useLoad(
    async () => {
      const filter = question()
      return filter ? (await loadAppointmentEvents(role, filter)).data : new Promise<never>(() => {})
    },
    { follows: question },
  )
  useBusEvent('reload', load.retry)

  const rows = computed(() => load.reply ?? [])
  function setStatus(id: string, status: AppointmentStatus) {
    load.reply = rows.value.map((row) => (row.id === id ? { ...row, status } : row))
  }

  return reactive({ load, rows, setStatus })
}

export type AppointmentRows = ReturnType<typeof useAppointmentRows>
