/*
 * Lets a signed-in user create, find, answer and dismiss their own surveys. The current question
 * is not stored: nextQuestion works it out from the answers each time, and ownSurvey refuses a
 * survey of somebody else before it is read or changed.
 */
import type { NpsQuestion } from '@/types/survey'
import { signedIn } from '../people/signedIn'
import { textFor } from '../server/localeText'
import { Refusal, routes } from '../server/routes'
import { nextQuestion, ownSurvey } from './rules'
import { surveysIn } from './seed'

export const surveyRoutes = routes()

surveyRoutes.post('/api/nps/v1/create', signedIn, (c) => {
  surveysIn(c).push({ uuid: crypto.randomUUID(), personId: c.var.user.id, answers: {} })
  return c.json(true)
})

surveyRoutes.get('/api/nps/v1/nps-check', signedIn, (c) => {
  const own = surveysIn(c).filter(({ personId }) => personId === c.var.user.id)
  // New surveys are added at the end, so the oldest open one is offered first.
  const pending = own.find((survey) => !survey.dismissed && !nextQuestion(survey).finished)
  return c.json({ uuid: pending?.uuid })
})

surveyRoutes.get('/api/nps/v1/get-question/:uuid', signedIn, (c) => {
  const { label, ...question } = nextQuestion(ownSurvey(c, c.var.user, c.req.param('uuid')))
  return c.json<NpsQuestion>({ ...question, label: textFor(c)(label) })
})

surveyRoutes.post('/api/nps/v1/save-answer', signedIn, async (c) => {
  const { uuid, questionCode, answer } = await c.req.json()
  const survey = ownSurvey(c, c.var.user, uuid)
  // Only the current question takes an answer, so a saved score can't be changed later.
  if (questionCode !== nextQuestion(survey).questionCode) {
    throw new Refusal({ errorMessage: 'This question is not open' })
  }
  survey.answers[questionCode as NpsQuestion['questionCode']] = answer
  return c.json(true)
})

surveyRoutes.patch('/api/nps/v1/dismiss/:uuid', signedIn, (c) => {
  ownSurvey(c, c.var.user, c.req.param('uuid')).dismissed = true
  return c.json(true)
})
