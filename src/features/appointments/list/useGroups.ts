import { getCurrentScope, shallowReactive, type Ref } from 'vue'
import { useLoad } from '@/core/requests/useLoad'
import { loadAppointmentEvents, type AppointmentEvent } from '@/features/appointmentActions'
import { wholeDays } from './dateWindow'
import type { ListFilter } from './useListFilter'

/** The participants of group meetings. They are loaded when the row of their group is opened for the first time. */
export function useGroups(role: string, filter: Ref<ListFilter>) {
  // `useLoad` is called after `setup`, so it needs this scope to notice that the page was closed.
  const scope = getCurrentScope()!
  const loads = shallowReactive(new Map<string, ReturnType<typeof useLoad<AppointmentEvent[]>>>())

  function open(parentUuid: string) {
    const ask = async () =>
      (await loadAppointmentEvents(role, { ...wholeDays(filter.value), parentUuid })).data
    const load = loads.get(parentUuid)
    if (!load) scope.run(() => loads.set(parentUuid, useLoad(ask)))
    else if (load.status === 'failed') void load.retry()
  }

  /** After the user has changed a participant's appointment, reloads all participants of the same group meeting. */
  function refreshAround(id: string) {
    for (const load of loads.values()) if (load.reply?.some((child) => child.id === id)) void load.retry()
  }

  return { loads, open, refreshAround }
}

export type Groups = ReturnType<typeof useGroups>
