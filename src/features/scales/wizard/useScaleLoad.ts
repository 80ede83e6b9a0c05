import { onBeforeUnmount } from 'vue'
import { isMissing, useNotFound } from '@/core/navigation/notFound'
import { createLatest } from '@/core/requests/latestReply'
import { useLoad } from '@/core/requests/useLoad'
import { useStore } from '@/store'
import type { ScaleInfo } from '@/types/scale'
import { readResultToken } from './resultToken'
import type { ScaleRun } from './useScaleRun'

/** What the address asks for. */
export interface ScaleAddress {
  scaleSlug: string
  /** Opens the result that it names. */
  result?: string
  /** A finished query that goes along with every request. */
  scaleParam?: string
  /** Where questions and results are shown, when that isn't on their usual routes. */
  routeName?: string
  isCampaign?: boolean
}

/**
 * Loads the test with its questions, or with the result that the address names; nothing comes when it names none.
 * The store holds them until another address is opened or the screen goes.
 */
export function useScaleLoad(address: ScaleAddress, { questionCount, reset }: ScaleRun) {
  const { commit, dispatch } = useStore()
  const param = () => address.scaleParam ?? ''
  const leaveIfMissing = useNotFound()
  const latest = createLatest()

  /** A campaign's first page does without questions: they come with the start. */
  let needsQuestions = !address.isCampaign
  const load = useLoad(open, {
    follows: () => `${address.scaleSlug}/${address.result ?? ''}`,
    prefetch: true,
  })
  onBeforeUnmount(() => {
    latest.forget()
    forget()
  })

  async function open(): Promise<ScaleInfo | undefined> {
    forget()
    const token = address.result ? readResultToken(address.result) : undefined
    if (address.result && !token) return

    reset(token?.totalTime)
    commit('assessment/setSelectedScale', address.scaleSlug)
    const isWanted = latest.ask()
    try {
      const [info] = await Promise.all([
        dispatch('assessment/requestScaleInfo', { param: param() }),
        token ? loadResult(token.userId) : needsQuestions && loadQuestions(),
      ])
      return info
    } catch (error) {
      // In place of a result that is gone, its test is offered.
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

  /** What is still on its way is dropped too. */
  function forget(): void {
    reset()
    commit('assessment/resetSelectedScale')
    commit('assessment/resetScaleInfo')
    commit('assessment/setScale', [])
  }

  /** Whether there is something to ask. */
  async function haveQuestions(): Promise<boolean> {
    if (!questionCount.value) {
      needsQuestions = true
      await load.retry()
    }
    return questionCount.value > 0
  }

  return { load, haveQuestions }
}
