import type { NpsQuestion } from '@/types/survey'
import { demoAccount } from '../people/records'
import { remember } from '../server/state'

export interface Survey {
  uuid: string
  personId: number
  /** The answers so far. The survey is offered until both questions are answered, or the user dismisses it. */
  answers: Partial<Record<NpsQuestion['questionCode'], number | string>>
  dismissed?: boolean
}

/** One demo account has an unanswered survey from the start. */
export const surveysIn = remember((state): Survey[] => [
  { uuid: 'survey-of-last-session', personId: demoAccount(state, 'survey').id, answers: {} },
])
