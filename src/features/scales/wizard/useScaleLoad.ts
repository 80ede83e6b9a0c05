import { onBeforeUnmount } from 'vue'
import { isMissing, useNotFound } from '@/core/navigation/notFound'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import type { ScaleInfo } from '@/types/scale'
import { readResultToken } from './resultToken'
import type { ScaleRun } from './useScaleRun'

/** The props of the wizard, which come from the page's URL. */
export interface ScaleAddress {
  scaleSlug: string
  /** The token of the result that is to be shown. */
  result?: string
  /** A query such as "?campaign=…", which is added to every request. */
  scaleParam?: string
  /** The route for questions and results, if it isn't the usual one. */
  routeName?: string
  isCampaign?: boolean
}

/**
 * Loads a test with its questions. On the page of a result, it loads the result instead of the questions. If the result
 * doesn't exist, `load.reply` is undefined.
 */
export function useScaleLoad(address: ScaleAddress, { questionCount, reset }: ScaleRun) {
  const { commit, dispatch } = useStore()
  const param = () => address.scaleParam ?? ''
  const leaveIfMissing = useNotFound()

  /** A campaign's landing page doesn't need the questions, so they are loaded when the user starts the test. */
  let needsQuestions = !address.isCampaign
  const load = useLoad(open, {
    follows: () => `${address.scaleSlug}/${address.result ?? ''}`,
    prefetch: 'vital',
  })
  onBeforeUnmount(forget)

  async function open(isWanted: () => boolean): Promise<ScaleInfo | undefined> {
    forget()
    const token = address.result ? readResultToken(address.result) : undefined
    if (address.result && !token) return

    reset(token?.totalTime)
    commit('assessment/setSelectedScale', address.scaleSlug)
    try {
      const [info] = await Promise.all([
        dispatch('assessment/requestScaleInfo', { param: param() }),
        token ? loadResult(token.userId) : needsQuestions && loadQuestions(),
      ])
      return info
    } catch (error) {
      // If the test doesn't exist, the 404 page opens. If a result doesn't exist, this page offers the test instead.
      if (!token || !isMissing(error)) await leaveIfMissing(error, isWanted)
    }
  }

  async function loadQuestions(): Promise<void> {
    await dispatch('assessment/requestScale', { param: param() })
    if (!questionCount.value) throw new Error('This test has no questions')
  }

  async function loadResult(userId: number | string): Promise<void> {
    const results = await dispatch('assessment/requestResult', { userId, param: param() })
    if (!results.length) throw new Error('This result is empty')
  }

  /** Clears the test from the store, and ignores replies that are still to come. */
  function forget(): void {
    reset()
    commit('assessment/resetSelectedScale')
    commit('assessment/resetScaleInfo')
    commit('assessment/setScale', [])
  }

  /** Loads the questions if they are missing. Returns whether there are any. */
  async function haveQuestions(): Promise<boolean> {
    if (!questionCount.value) {
      needsQuestions = true
      await load.retry()
    }
    return questionCount.value > 0
  }

  return { load, haveQuestions }
}
