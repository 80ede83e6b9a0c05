import { get, post } from '@/core/requests/services'
import type { MatchingAnswers, MatchingProgress } from '@/types/matching'

interface SavedAnswer {
  /** Null when the client answers the first question. The back end then creates an id and returns it. */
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
/** Finds the specialist or medical condition that fits the client's answers. The reply is empty if there is none. */
export const findMatch = <Match>(data: MatchQuestion) =>
  post<Match | '' | null>('PEMIX_PUBLIC_V2', '/match/query?sendMessage=true', data, {
    // The callers show their own messages for these statuses.
    suppressNotifyErrors: [403, 502, 503, 504],
  })

/** These two requests may fail silently, because the questionnaire works without them. */
export const readProgress = () =>
  get<MatchingProgress | '' | null>('PEMIX_PUBLIC_V2', '/match/sessionObject', { suppressNotifyErrors: true })
export const saveProgress = (data: MatchingProgress) =>
  post('PEMIX_PUBLIC_V2', '/match/sessionObject', data, { suppressNotifyErrors: true })

/**
 * The back end chooses the next question about a symptom, so it must know when the client goes back or starts again.
 */
export const returnToLastQuestion = () => get('PEMIX_PUBLIC_V2', '/match/back')
export const restartDialogue = () => get('PEMIX_PUBLIC_V2', '/match/resetAndResume')
