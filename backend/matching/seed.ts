import type { MatchingProgress } from '@/types/matching'
import { remember } from '../server/state'

/** What one person has answered, and whom that led to. */
export interface Matching {
  requestId: string
  progress?: MatchingProgress
  domainId?: number
  languageCode?: string
  /** In the client's own words. */
  problem?: string
  /** User ids. */
  matched: number[]
  hasFailed?: boolean
  /** The symptom as it was typed, and the questions about it that are answered. */
  dialogue?: { symptom: string; choice?: string; answered: string[]; isNextDue: boolean }
}

/** By the id of whoever answers the questions; visitors without an account share one record. */
export const matchingsIn = remember(() => new Map<number | undefined, Matching>())
