import { computed, reactive, ref, watch } from 'vue'
import { usePemixAnalytics } from '@/core/analytics/pemixAnalytics'
import { isMissing } from '@/core/navigation/notFound'
import { usePemixRoute } from '@/core/navigation/pemixRoute'
import { loadingOverlay } from '@/core/notices/loadingOverlay'
import { useLoad } from '@/core/requests/useLoad'
import { createNps } from '@/features/survey'
import { useHistoryBack } from '@/features/wizard'
import { useStore } from '@/store'
import type { ScaleInfo } from '@/types/scale'
import { readResultToken } from './resultToken'
import { useOpenScale, type ScaleAddress } from './useOpenScale'

export interface ResultPageProps extends ScaleAddress {
  /** The token in the URL, which names the result. */
  result: string
  /** Whether the test was started here. After a reload, this is false. */
  wasStarted: boolean
}

/** Loads a result. If it doesn't exist, `load.reply` is undefined, and the page offers the test instead. */
export function useResultPage(props: ResultPageProps) {
  const { dispatch } = useStore()
  const goTo = usePemixRoute()
  const campaigns = usePemixAnalytics()
  const { open, needsLogin } = useOpenScale(props)
  const load = useLoad(loadResult)

  async function loadResult(isWanted: () => boolean): Promise<ScaleInfo | undefined> {
    const token = readResultToken(props.result)
    if (!token) return
    try {
      const info = await open(() => loadScores(token.userId))
      if (isWanted()) {
        createNps('ASSESSMENT', info.code).catch(() => {})
        void campaigns.saveTracking('assessment')
      }
      return info
    } catch (error) {
      if (!isMissing(error)) throw error
    }
  }

  async function loadScores(userId: number | string): Promise<void> {
    const results = await dispatch('assessment/requestResult', { userId, param: props.scaleParam })
    if (!results.length) throw new Error('This result is empty')
  }

  const step = computed(() => {
    if (load.status !== 'loaded') return load.status
    if (!load.reply) return 'noResult'
    return needsLogin.value ? 'login' : 'result'
  })

  watch(
    () => load.status === 'loading',
    (isLoading) => (isLoading ? loadingOverlay.show(400) : loadingOverlay.hide()),
    { immediate: true },
  )

  // After a test, the browser's "Back" button stays on the result once. The next press leads to the test's start.
  const hasStayed = ref(false)
  useHistoryBack(
    () => Number(props.wasStarted && !!load.reply && !hasStayed.value),
    () => (hasStayed.value = true),
  )

  const restart = () => goTo({ name: props.routeName ?? 'scale' })

  return reactive({ step, load, restart })
}
