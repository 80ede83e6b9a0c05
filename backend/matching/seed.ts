import type { MatchingProgress } from '@/types/matching'
import { remember } from '../server/state'

/** One person's answers to the questionnaire for finding a specialist, and the specialists who were found. */
export interface Matching {
  requestId: string
  progress?: MatchingProgress
  domainId?: number
  languageCode?: string
  /** The problem in the client's own words. */
  problem?: string
  /** The ids of the specialists found so far. */
  matched: number[]
  hasFailed?: boolean
  dialogue?: {
    /** The symptom as the client typed it. */
    symptom: string
    /** The symptom that the client has chosen from a list. */
    choice?: string
    /** The codes of the questions that the client has answered about the symptom. */
    answered: string[]
    /** The client has answered a question, and the next one hasn't been sent yet. */
    isNextDue: boolean
  }
}

/** The `Matching` of each person, by the person's id. Visitors without a login share one record. */
export const matchingsIn = remember(() => new Map<number | undefined, Matching>())
