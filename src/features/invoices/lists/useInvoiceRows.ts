import { computed, toRef } from 'vue'
import { useLoad } from '@/core/requests/useLoad'
import { post } from '@/core/requests/services'

/**
 * Loads the rows for the filters that `question` returns, and again when these change. A failure keeps the earlier
 * rows.
 */
export function useInvoiceRows<Row>(path: string, question: () => object) {
  const load = useLoad(() => post<Row[] | null>('PEMIX_V2', path, question()), { follows: question })
  const rows = computed({ get: () => load.reply || [], set: (changed) => (load.reply = changed) })
  return { rows, status: toRef(load, 'status'), reload: load.retry }
}
