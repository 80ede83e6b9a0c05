import { computed, toRef } from 'vue'
import { useLoad } from '@/core/requests/useLoad'
import { post } from '@/core/requests/services'

/** The rows that answer the question as it stands now. After a failure the earlier ones stay. */
export function useInvoiceRows<Row>(path: string, question: () => object) {
  const load = useLoad(() => post<Row[] | null>('PEMIX_V2', path, question()), { follows: question })
  const rows = computed({ get: () => load.reply || [], set: (changed) => (load.reply = changed) })
  return { rows, status: toRef(load, 'status'), reload: load.retry }
}
