import { shallowRef, watch } from 'vue'
import { firstWindow, rememberWindow, type DateWindow } from './dateWindow'

export interface ListFilter extends DateWindow {
  /**
   * The id of the client or specialist whose appointments are listed. It is "" at first, and null when the user has
   * cleared the field.
   */
  partner: number | '' | null
}

export function useListFilter(role: string, partnerId?: number) {
  const filter = shallowRef<ListFilter>({ ...firstWindow(role), partner: partnerId ?? '' })
  // Choosing a client doesn't choose the dates, which may be days old if the page has stayed open.
  watch(filter, (chosen, before) => {
    if (chosen.partner === before.partner) rememberWindow(chosen)
  })
  return filter
}
