import { config } from '@/core/config'
import { sendApiRequest, type RequestOptions } from '@/core/requests/request'
import type { MatchingAnswers, MatchingProgress } from '@/types/matching'

const ask = <Reply>(type: 'GET' | 'POST', path: string, options?: Partial<RequestOptions>) =>
  sendApiRequest<Reply>({
    ...options,
    type,
    path: `/match${path}`,
    modulePath: config.MODULE_PATHS.PEMIX_PUBLIC_V2,
  })

interface SavedAnswer {
  /** Null with the first answer; the reply then names it. */
  requestId: string | number | null
  domainId: number | null
  questionCode: string
  answer: string | number
  languageCode: string
}
export const saveAnswer = (data: SavedAnswer) => ask<string | number>('POST', '/saveAnswer', { data })

interface MatchQuestion {
  matchingRequestId: string | number | null
  domainId: number | null
  lang: string
  answers: MatchingAnswers
}
/** Whom or what the answers lead to; empty when that is nobody. */
export const findMatch = <Match>(data: MatchQuestion) =>
  ask<Match | '' | null>('POST', '/query?sendMessage=true', {
    data,
    // `tellMatchFailure` speaks for these.
    suppressNotifyErrors: [403, 502, 503, 504],
  })

/** Nobody is told when these two fail: the questions go on without them. */
export const readProgress = () =>
  ask<MatchingProgress | '' | null>('GET', '/sessionObject', { suppressNotifyErrors: true })
export const saveProgress = (data: MatchingProgress) =>
  ask('POST', '/sessionObject', { data, suppressNotifyErrors: true })

/** In the questions about a symptom the back end keeps its own place. */
export const returnToLastQuestion = () => ask('GET', '/back')
export const restartDialogue = () => ask('GET', '/resetAndResume')
