import type { NpsQuestion } from '@/types/survey'
import { demoAccount } from '../people/records'
import { remember } from '../server/state'

export interface Survey {
  uuid: string
  personId: number
  /** The answers so far; the survey waits for its user until both questions are answered. */
  answers: Partial<Record<NpsQuestion['questionCode'], number | string>>
  dismissed?: boolean
}

/** One person finds a survey waiting. */
export const surveysIn = remember((state): Survey[] => [
  { uuid: 'survey-of-last-session', personId: demoAccount(state, 'survey').id, answers: {} },
])
