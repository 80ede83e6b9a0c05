import type { MatchingProgress } from '@/types/matching'
import { remember } from '../server/state'

/** One person's answers, and the specialists who were found with them. */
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
  /** The symptom as typed, the listed symptom that the client chose, and the codes of the questions answered since. */
  dialogue?: { symptom: string; choice?: string; answered: string[]; isNextDue: boolean }
}

/** Everybody's answers, by the person's id. Visitors without a login share one record. */
export const matchingsIn = remember(() => new Map<number | undefined, Matching>())
