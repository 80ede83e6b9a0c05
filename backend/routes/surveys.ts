/*
 * Runs a short survey of two steps: a score, then one comment whose wording depends on that score.
 * No step is stored; nextQuestion works it out from the answers each time, and the routes for
 * checking, asking and saving all rely on it. A survey is created empty, found by nps-check,
 * answered in order, and is over once it has a comment or is dismissed.
 */
import type { NpsQuestion } from '@/features/survey/surveyRequests'
import { Refusal, routes, signedIn } from '../routes'
import type { State } from '../state'

export interface Survey {
  uuid: string
  /**
   * Holds the uuid from the user's details, not the numeric id of the account.
   */
  accountId: string
  /** The answers so far; the survey waits for its user until both questions are answered. */
  answers: Partial<Record<NpsQuestion['questionCode'], number | string>>
  /**
   * Only nps-check looks at this. A dismissed survey keeps its answers and can still be read and
   * answered by its uuid.
   */
  dismissed?: boolean
}

export const surveyRoutes = routes()

const score = {
  questionCode: 'SCORE',
  questionTypeCode: 'SCORE',
  maxValue: 10,
  label: 'How likely are you to recommend Orvia to somebody close to you?',
  finished: false,
} satisfies NpsQuestion
/**
 * The part that both comment questions share. Without "as const" the type code would widen to
 * string and no longer fit NpsQuestion.
 */
const comment = { questionTypeCode: 'TEXTAREA', maxValue: 0, finished: false } as const

/**
 * A score of 9 or 10 asks what the user liked, 8 or less what could be better. Once the comment is
 * there, the same question comes back with finished set to true, so there is always a question to
 * return. Number() also accepts a score that was saved as text.
 */
function nextQuestion({ answers }: Survey): NpsQuestion {
  if (answers.SCORE === undefined) return score
  const finished = answers.LESS_SATISFIED !== undefined || answers.VERY_SATISFIED !== undefined
  return Number(answers.SCORE) > 8
    ? { ...comment, finished, questionCode: 'VERY_SATISFIED', label: 'What did you like most?' }
    : { ...comment, finished, questionCode: 'LESS_SATISFIED', label: 'What could we do better?' }
}

/**
 * Somebody else's survey is refused with the same message as one that doesn't exist.
 */
function find(surveys: State['surveys'], accountId: string, uuid: string): Survey {
  const survey = surveys.find((one) => one.uuid === uuid && one.accountId === accountId)
  if (!survey) throw new Refusal({ errorMessage: 'There is no such survey' })
  return survey
}

surveyRoutes.post('/api/nps/v1/create', signedIn, (c) => {
  c.var.state.surveys.push({ uuid: crypto.randomUUID(), accountId: c.var.user.details.uuid, answers: {} })
  return c.json(true)
})

surveyRoutes.get('/api/nps/v1/nps-check', signedIn, (c) => {
  const own = c.var.state.surveys.filter(({ accountId }) => accountId === c.var.user.details.uuid)
  // The oldest open survey wins, since new ones are added at the end. If there is none, uuid is
  // undefined and JSON leaves it out, so the answer is {}.
  const pending = own.find((survey) => !survey.dismissed && !nextQuestion(survey).finished)
  return c.json({ uuid: pending?.uuid })
})

surveyRoutes.get('/api/nps/v1/get-question/:uuid', signedIn, (c) =>
  c.json(nextQuestion(find(c.var.state.surveys, c.var.user.details.uuid, c.req.param('uuid')))),
)

surveyRoutes.post('/api/nps/v1/save-answer', signedIn, async (c) => {
  const { uuid, questionCode, answer } = await c.req.json()
  const survey = find(c.var.state.surveys, c.var.user.details.uuid, uuid)
  // Keeps the order: no comment before the score, and no new score once one is saved, because by
  // then the open question is the comment. The comment itself can be saved again, which overwrites
  // it.
  if (questionCode !== nextQuestion(survey).questionCode) {
    throw new Refusal({ errorMessage: 'This question is not open' })
  }
  survey.answers[questionCode as NpsQuestion['questionCode']] = answer
  return c.json(true)
})

surveyRoutes.patch('/api/nps/v1/dismiss/:uuid', signedIn, (c) => {
  find(c.var.state.surveys, c.var.user.details.uuid, c.req.param('uuid')).dismissed = true
  return c.json(true)
})
