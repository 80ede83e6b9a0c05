import { onScopeDispose, shallowRef, watch } from 'vue'
import { tellFailure } from '@/core/notices/tellFailure'
import { createLatest } from '@/core/requests/latestReply'
import { dismissRequestFailure } from '@/core/requests/requestFailure'
import type { LoadFace } from '@/core/requests/useRequest'
import { post } from '@/store/requests'

/** The rows that answer the question as it stands now. After a failure the earlier ones stay. */
export function useInvoiceRows<Row>(path: string, question: () => object) {
  const rows = shallowRef<Row[]>([])
  const face = shallowRef<LoadFace>('loading')
  const latest = createLatest()

  async function reload(): Promise<void> {
    const isWanted = latest.ask()
    if (face.value === 'failed') dismissRequestFailure()
    face.value = 'loading'
    try {
      const reply = await post<Row[] | null>('PEMIX_V2', path, question())
      if (!isWanted()) return
      rows.value = reply || []
      face.value = 'loaded'
    } catch (error) {
      if (!isWanted()) return
      face.value = 'failed'
      tellFailure(error)
    }
  }

  watch(question, reload, { immediate: true })
  onScopeDispose(() => latest.forget())

  return { rows, face, reload }
}
