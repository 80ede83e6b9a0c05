import { shallowRef, watch } from 'vue'
import { firstWindow, rememberWindow, type DateWindow } from './dateWindow'

export interface ListFilter extends DateWindow {
  /** "" at first, null once the field is cleared. */
  partner: number | '' | null
}

export function useListFilter(role: string, partnerId?: number) {
  const filter = shallowRef<ListFilter>({ ...firstWindow(role), partner: partnerId ?? '' })
  watch(filter, (window) => rememberWindow(window))
  return filter
}
