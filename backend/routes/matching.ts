/*
 * Leads a person through questions to a specialist, or in the medical domain from a symptom to a
 * condition. Everything hangs on one Matching record per person, which the routes change in place:
 * saveAnswer fills it, questions reads it to choose what comes next, and query ends with a
 * condition or a new specialist. The medical questions come in two stages, first a fixed list and
 * then one question at a time, each released by the answer before it.
 */
import type { Context } from 'hono'
import { searchText } from '@/core/formats/text'
import type { MatchingProgress, MatchingQuestion, SymptomMatch } from '@/types/matching'
import { textFor } from '../localeText'
import { Refusal, routes, type BackendEnv } from '../routes'
import { domains } from '../seed/fields'
import {
  matchLimit,
  questionsOf,
  symptoms,
  symptomStart,
  troubledDomain,
  type Question,
} from '../seed/questionnaires'
import type { Specialist } from '../seed/specialists'

/** What one person has answered, and whom that led to. */
export interface Matching {
  /**
   * Given to the browser by saveAnswer; it finds this record again after a login, when the caller
   * has another key.
   */
  requestId: string
  progress?: MatchingProgress
  domainId?: number
  languageCode?: string
  /** User ids. */
  matched: number[]
  /**
   * Remembers that the search has already failed once on purpose.
   */
  hasFailed?: boolean
  /** The symptom as it was typed, and the questions about it that are answered. */
  dialogue?: { symptom: string; choice?: string; answered: string[]; isNextDue: boolean }
}

/** The questions that lead to a specialist, or from a symptom to a condition. */
export const matchingRoutes = routes()

const path = '/rest/v2/public/match'

/** Visitors without an account share one record. */
function matchingOf(c: Context<BackendEnv>): Matching {
  const { state, account } = c.var
  const person = account?.details.uuid ?? ''
  const matching = state.matchings.get(person) ?? { requestId: crypto.randomUUID(), matched: [] }
  // Stored at the first use, so that the request id and later changes last beyond this request.
  state.matchings.set(person, matching)
  return matching
}

/**
 * Ids come as text from the path and in either type from a body, so they are compared as numbers.
 */
const domainOf = (id: unknown) => domains.find((domain) => domain.id === Number(id))?.code ?? ''

matchingRoutes.get(`${path}/questions/:domainId/:locale`, (c) => {
  const matching = matchingOf(c)
  const domain = domainOf(c.req.param('domainId'))
  if (domain !== 'MEDICAL') {
    refuseAtLimit(c, matching, domain)
    return c.json(questionsOf(domain).map((question) => shown(c, question)))
  }

  const { dialogue } = matching
  // Without an answer that waits for its follow-up, the whole first stage is sent again, numbered
  // from 1.
  if (!dialogue?.isNextDue) {
    return c.json(
      symptomStart.map((question, index) => ({
        ...shown(c, question),
        ...{ symptomMatching: true, index: index + 1 },
      })),
    )
  }
  // Used up by this request; the next saved answer sets it again.
  dialogue.isNextDue = false
  // The choice of a symptom comes first, and the questions of the chosen symptom follow once there
  // is a choice.
  const questions = [symptomChoice(dialogue.symptom), ...(chosenSymptom(matching)?.questions ?? [])]
  // The number of answers is the position. With none it picks the symptom choice, with one the
  // first question about that symptom, and past the end nothing, which gives an empty list.
  const next = questions[dialogue.answered.length]
  // Continues the numbering of the first stage: if that had 3 questions and one is answered since,
  // this is number 5.
  const index = symptomStart.length + dialogue.answered.length + 1
  return c.json(next ? [{ ...shown(c, next), symptomMatching: true, index }] : [])
})

matchingRoutes.post(`${path}/saveAnswer`, async (c) => {
  const { domainId, questionCode, answer, languageCode } = await c.req.json()
  const matching = matchingOf(c)
  // Kept for the route that matches after a login, where the request brings no domain or language.
  Object.assign(matching, { domainId, languageCode })

  // Gender and age belong to the first stage, so they don't move the dialogue on.
  if (domainOf(domainId) === 'MEDICAL' && !['GENDER', 'AGE'].includes(questionCode)) {
    if (questionCode === 'PROBLEM_SHORT') {
      // A newly typed symptom starts the dialogue over and drops the earlier choice and answers.
      matching.dialogue = { symptom: String(answer), answered: [], isNextDue: true }
    }
    const { dialogue } = matching
    if (dialogue && questionCode !== 'PROBLEM_SHORT') {
      if (questionCode === 'SYMPTOM') dialogue.choice = String(answer)
      // The set counts a question once even if it is answered again, since the count decides which
      // question is next.
      dialogue.answered = [...new Set([...dialogue.answered, questionCode])]
      dialogue.isNextDue = true
    }
  }
  return c.json(matching.requestId)
})

matchingRoutes.get(`${path}/back`, (c) => {
  // One answer fewer moves the position back by one. Without a dialogue nothing happens.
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
  const { domainId, lang } = await c.req.json()
  const matching = Object.assign(matchingOf(c), { domainId, languageCode: lang })
  const domain = domainOf(domainId)
  if (domain === 'MEDICAL') return c.json(conditionOf(c, matching))

  refuseAtLimit(c, matching, domain)
  // The first search in this domain fails with 503, and a repeated one goes through because the
  // mark stays on the record.
  if (domain === troubledDomain && !matching.hasFailed) {
    matching.hasFailed = true
    return c.json({ errorMessage: 'The search for specialists is out of order' }, 503)
  }
  const specialist = match(c, matching)
  return c.json(specialist ? { userId: specialist.userID } : null)
})

/** Whoever signs up at the end of the questions gets the specialist after the login. */
matchingRoutes.get('/rest/v2/match/:requestId/specialist', (c) => {
  // Searches the records of all people, because the answers may have been given before the login,
  // under the visitors' shared key.
  const matching = [...c.var.state.matchings.values()].find(
    ({ requestId }) => requestId === c.req.param('requestId'),
  )
  const specialist = matching && match(c, matching)
  return c.json(
    specialist ? { matchedSpecialistId: specialist.userID } : { errorMessage: 'NO_SPECIALIST_FOUND' },
  )
})

/** Somebody new, who works in the domain and speaks the language. */
function match(c: Context<BackendEnv>, matching: Matching): Specialist | undefined {
  const { domainId, languageCode, matched } = matching
  const found = c.var.state.specialists.find(
    ({ userID, domain, languages }) =>
      domain === domainOf(domainId) && languages.includes(languageCode ?? '') && !matched.includes(userID),
  )
  // Noting the id here means that a repeated call finds somebody else, or nobody once all are used
  // up.
  if (found) matched.push(found.userID)
  return found
}

function refuseAtLimit(c: Context<BackendEnv>, { matched }: Matching, domain: string): void {
  // The list of matched ids spans all domains, so those of this domain are counted apart. With a
  // limit of 3, the request after the third match is refused.
  const inDomain = c.var.state.specialists.filter(
    (specialist) => specialist.domain === domain && matched.includes(specialist.userID),
  )
  if (inDomain.length >= matchLimit(domain)) {
    throw new Refusal({ errorMessage: 'No more specialists can be matched in this domain' }, 403)
  }
}

/** Nothing to choose from means that nobody knows the symptom. */
function symptomChoice(typed: string): Question {
  const text = searchText(typed)
  // A symptom is known if one of its words occurs anywhere in the typed text, even inside a longer
  // word.
  const known = symptoms.filter(({ words }) => words.some((word) => text.includes(word)))
  return {
    code: 'SYMPTOM',
    type: 'ddl',
    name: known.length
      ? { en: 'Which comes closest?', ro: 'Ce se potrivește cel mai bine?' }
      : { en: 'Let us try other words', ro: 'Să încercăm alte cuvinte' },
    values: known.length ? Object.fromEntries(known.map(({ code, name }) => [code, name])) : undefined,
  }
}

const chosenSymptom = ({ dialogue }: Matching) => symptoms.find(({ code }) => code === dialogue?.choice)

function conditionOf(c: Context, matching: Matching): SymptomMatch {
  const symptom = chosenSymptom(matching)
  // Covers both no chosen symptom and a symptom that leads to no condition.
  if (!symptom?.condition) return { condition: { id: 'NF' } }
  const text = textFor(c)
  const { name, hint, categories } = symptom.condition
  return {
    condition: {
      id: symptom.code,
      name: text(name),
      categories: categories.map(text),
      extras: { hint: text(hint) },
    },
  }
}

/**
 * Turns a question into what the browser gets, in one language. A question without choices has
 * null for its values, not an empty object.
 */
function shown(c: Context, { code, type, name, description, values }: Question): MatchingQuestion {
  const text = textFor(c)
  const labels = Object.entries(values ?? {}).map(([key, label]) => [key, text(label)])
  return {
    ...{ code, type, name: text(name), description: description && text(description) },
    values: values ? Object.fromEntries(labels) : null,
  }
}
