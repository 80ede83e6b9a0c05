import { get, post } from '@/core/requests/services'
import type { MatchingAnswers, MatchingProgress } from '@/types/matching'

interface SavedAnswer {
  /** Null with the first answer; the reply then names it. */
  requestId: string | number | null
  domainId: number | null
  questionCode: string
  answer: string | number
  languageCode: string
}
export const saveAnswer = (data: SavedAnswer) =>
  post<string | number>('PEMIX_PUBLIC_V2', '/match/saveAnswer', data)

interface MatchQuestion {
  matchingRequestId: string | number | null
  domainId: number | null
  lang: string
  answers: MatchingAnswers
}
/** Whom or what the answers lead to; empty when that is nobody. */
export const findMatch = <Match>(data: MatchQuestion) =>
  post<Match | '' | null>('PEMIX_PUBLIC_V2', '/match/query?sendMessage=true', data, {
    // `tellMatchFailure` speaks for these.
    suppressNotifyErrors: [403, 502, 503, 504],
  })

/** Nobody is told when these two fail: the questions go on without them. */
export const readProgress = () =>
  get<MatchingProgress | '' | null>('PEMIX_PUBLIC_V2', '/match/sessionObject', { suppressNotifyErrors: true })
export const saveProgress = (data: MatchingProgress) =>
  post('PEMIX_PUBLIC_V2', '/match/sessionObject', data, { suppressNotifyErrors: true })

/** In the questions about a symptom the back end keeps its own place. */
export const returnToLastQuestion = () => get('PEMIX_PUBLIC_V2', '/match/back')
export const restartDialogue = () => get('PEMIX_PUBLIC_V2', '/match/resetAndResume')
