import type { NpsQuestion } from '@/types/survey'
import type { Person } from '../people/person'
import { Refusal } from '../server/routes'
import type { State } from '../server/state'
import { surveysIn, type Survey } from './seed'

const score = {
  questionCode: 'SCORE',
  questionTypeCode: 'SCORE',
  maxValue: 10,
  label: 'How likely are you to recommend Orvia to somebody close to you?',
  finished: false,
} satisfies NpsQuestion
const comment = { questionTypeCode: 'TEXTAREA', maxValue: 0, finished: false } as const

export function nextQuestion({ answers }: Survey): NpsQuestion {
  if (answers.SCORE === undefined) return score
  const finished = answers.LESS_SATISFIED !== undefined || answers.VERY_SATISFIED !== undefined
  return Number(answers.SCORE) > 8
    ? { ...comment, finished, questionCode: 'VERY_SATISFIED', label: 'What did you like most?' }
    : { ...comment, finished, questionCode: 'LESS_SATISFIED', label: 'What could we do better?' }
}

export function ownSurvey(state: State, user: Person, uuid: string): Survey {
  const survey = surveysIn(state).find((one) => one.uuid === uuid && one.personId === user.id)
  if (!survey) throw new Refusal({ errorMessage: 'There is no such survey' })
  return survey
}
