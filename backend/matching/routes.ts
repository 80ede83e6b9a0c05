/*
 * Asks the questions, stores the answers and turns them into a specialist or a medical condition.
 * The handlers share the records in `matchingsIn`, usually reaching the caller's own through
 * `matchingOf`. Outside the medical domain, all questions go out at once and `match` searches
 * afterwards. In the medical domain, requests take turns: a saved answer sets `isNextDue`, and the
 * next request for questions clears it and gets a single question.
 */
import type { MatchingQuestion } from '@/types/matching'
import { textFor } from '../server/localeText'
import { routes, type Call } from '../server/routes'
import { questionsOf, symptomStart, failingDomain, type Question } from './questionnaires'
import { conditionOf, domainOf, match, matchingOf, refuseAtLimit, symptomChoice, symptomOf } from './rules'
import { matchingsIn } from './seed'

export const matchingRoutes = routes()

const path = '/rest/v2/public/match'

matchingRoutes.get(`${path}/questions/:domainId/:locale`, (c) => {
  const matching = matchingOf(c)
  const domain = domainOf(c.req.param('domainId'))
  if (domain !== 'MEDICAL') {
    refuseAtLimit(c, matching, domain)
    return c.json(questionsOf(domain).map((question) => shown(c, question)))
  }

  const { dialogue } = matching
  // Without a newly saved answer, for example after a reload, the client gets the opening
  // questions again.
  if (!dialogue?.isNextDue) {
    return c.json(
      symptomStart.map((question, index) => ({
        ...shown(c, question),
        symptomMatching: true,
        index: index + 1,
      })),
    )
  }
  dialogue.isNextDue = false
  const questions = [symptomChoice(dialogue.symptom), ...(symptomOf(dialogue.choice)?.questions ?? [])]
  // The number of answers is the position of the next question. With `HEADACHE` chosen and only
  // `SYMPTOM` answered, this is `questions[1]`, the intensity, and its index is 3 + 1 + 1 = 5.
  // After three answers nothing is left, and the empty list ends the dialogue.
  const next = questions[dialogue.answered.length]
  const index = symptomStart.length + dialogue.answered.length + 1
  return c.json(next ? [{ ...shown(c, next), symptomMatching: true, index }] : [])
})

matchingRoutes.post(`${path}/saveAnswer`, async (c) => {
  const { requestId, domainId, questionCode, answer, languageCode } = await c.req.json()
  const matching = matchingOf(c)
  // If a visitor logs in between two questions about a symptom, the user's record gets the answers given so far.
  const visitors = matchingsIn(c).get(undefined)
  // This must happen before the answer is added below, or the answer would miss the visitor's
  // dialogue.
  if (visitors && visitors.requestId === requestId) matching.dialogue = visitors.dialogue
  Object.assign(matching, { domainId, languageCode })
  if (questionCode === 'PROBLEM') matching.problem = String(answer)

  if (domainOf(domainId) === 'MEDICAL' && !['GENDER', 'AGE'].includes(questionCode)) {
    if (questionCode === 'PROBLEM_SHORT') {
      // A new description drops the earlier choice and answers.
      matching.dialogue = { symptom: String(answer), answered: [], isNextDue: true }
    }
    const { dialogue } = matching
    if (dialogue && questionCode !== 'PROBLEM_SHORT') {
      if (questionCode === 'SYMPTOM') dialogue.choice = String(answer)
      // An answer that is sent twice counts once, so no question is skipped.
      dialogue.answered = [...new Set([...dialogue.answered, questionCode])]
      dialogue.isNextDue = true
    }
  }
  return c.json(matching.requestId)
})

matchingRoutes.get(`${path}/back`, (c) => {
  // Saving the removed answer again puts it back at the end, and the dialogue continues from
  // there.
  matchingOf(c).dialogue?.answered.pop()
  return c.json(true)
})

matchingRoutes.get(`${path}/resetAndResume`, (c) => {
  matchingOf(c).dialogue = undefined
  return c.json(true)
})

matchingRoutes.get(`${path}/sessionObject`, (c) => c.json(matchingOf(c).progress ?? null))
matchingRoutes.post(`${path}/sessionObject`, async (c) => {
  matchingOf(c).progress = await c.req.json()
  return c.json(true)
})

matchingRoutes.post(`${path}/query`, async (c) => {
  const { domainId, lang, answers } = await c.req.json()
  const matching = Object.assign(matchingOf(c), { domainId, languageCode: lang })
  const domain = domainOf(domainId)
  // The symptom comes with the request, because the client may have answered the questions before logging in.
  if (domain === 'MEDICAL') return c.json(conditionOf(c, answers?.SYMPTOM))

  refuseAtLimit(c, matching, domain)
  // The failure is noted in the record, so the same search succeeds in getting past this point the
  // second time. It comes before `match`, so no specialist is used up by it.
  if (domain === failingDomain && !matching.hasFailed) {
    matching.hasFailed = true
    return c.json({ errorMessage: 'The search for specialists is out of order' }, 500)
  }
  const specialist = match(c, matching)
  return c.json(specialist ? { userId: specialist.id } : null)
})

/** Visitors who sign up after the last question get their specialist with this request, after the login. */
matchingRoutes.get('/rest/v2/match/:requestId/specialist', (c) => {
  // Searches all records by request id, because the answers may be in the visitors' record
  // although the caller is signed in now. An unknown id gets the same message as a search without
  // a result.
  const matching = [...matchingsIn(c).values()].find(
    ({ requestId }) => requestId === c.req.param('requestId'),
  )
  const specialist = matching && match(c, matching)
  return c.json(
    specialist ? { matchedSpecialistId: specialist.id } : { errorMessage: textFor(c)(nobodyFound) },
  )
})

/**
 * Picks the texts in the language of the request. The keys of the values stay as they are, since
 * the answers refer to them.
 */
function shown(c: Call, { code, type, name, description, values }: Question): MatchingQuestion {
  const text = textFor(c)
  const labels = Object.entries(values ?? {}).map(([key, label]) => [key, text(label)])
  return {
    code,
    type,
    name: text(name),
    description: description && text(description),
    values: values ? Object.fromEntries(labels) : null,
  }
}

const nobodyFound = {
  en: 'Sorry, no specialist fits your answers just now. Please try the search.',
  ro: 'Ne pare rău, niciun specialist nu se potrivește acum răspunsurilor dvs. Încercați căutarea.',
}
