/*
 * Works out where a survey stands and who may use it. The score comes first, then one follow-up
 * question that depends on it.
 */
import type { NpsQuestion } from '@/types/survey'
import type { Person } from '../people/person'
import type { LocaleText } from '../server/localeText'
import { Refusal } from '../server/routes'
import type { State } from '../server/state'
import { surveysIn, type Survey } from './seed'

/** A question with its label in all languages. The route replies with the label in the user's language. */
type Question = Omit<NpsQuestion, 'label'> & { label: LocaleText }

const score = {
  questionCode: 'SCORE',
  questionTypeCode: 'SCORE',
  maxValue: 10,
  label: {
    en: 'How likely are you to recommend Orvia to somebody close to you?',
    ro: 'Cât de probabil este să recomandați Orvia cuiva apropiat?',
  },
  finished: false,
} satisfies Question
const mostLiked = { en: 'What did you like most?', ro: 'Ce v-a plăcut cel mai mult?' }
const toImprove = { en: 'What could we do better?', ro: 'Ce am putea face mai bine?' }
const comment = { questionTypeCode: 'TEXTAREA', maxValue: 0, finished: false } as const

export function nextQuestion({ answers }: Survey): Question {
  if (answers.SCORE === undefined) return score
  // An answer to either follow-up ends the survey. The question is still returned then, with
  // finished set to true.
  const finished = answers.LESS_SATISFIED !== undefined || answers.VERY_SATISFIED !== undefined
  // A 9 or 10 asks what was liked, while 8 or less asks what to improve. Text that is not a number
  // also leads to the second.
  return Number(answers.SCORE) > 8
    ? { ...comment, finished, questionCode: 'VERY_SATISFIED', label: mostLiked }
    : { ...comment, finished, questionCode: 'LESS_SATISFIED', label: toImprove }
}

export function ownSurvey(state: State, user: Person, uuid: string): Survey {
  // A survey of another user is refused with the same message as an unknown uuid.
  const survey = surveysIn(state).find((one) => one.uuid === uuid && one.personId === user.id)
  if (!survey) throw new Refusal({ errorMessage: 'There is no such survey' })
  return survey
}
