/*
 * Serves the tests over HTTP, from the list and the questions to saved answers and scores. Saving
 * without an id starts a run and returns its id, which the client sends along with further answers
 * until one of them carries `finished`. From then on the result and history routes include the
 * run, and `scoresOf` works out its scores anew on each request. A visitor's run has no owner
 * until it is linked to an account. Texts are kept as pairs of English and Romanian, and
 * `wordsFor` picks one for each request.
 */
import type { AssessmentCampaign, ScaleHistory, ScaleInfo, ScaleQuestion, ScaleResult } from '@/types/scale'
import { published } from '../blog/articles'
import { noSession, signedIn, currentUser } from '../people/signedIn'
import { textFor } from '../server/localeText'
import { Refusal, routes, type Call } from '../server/routes'
import { products } from '../shop/products'
import type { Words } from './scale'
import { runsIn, runsOf, runToAnswer } from './runs'
import { scales, type NumberedQuestion, type NumberedScale } from './scales'
import { check, scoresOf } from './scoring'

export const scaleRoutes = routes()

const base = '/api/assessment'

const wordsFor = (c: Call) => {
  const text = textFor(c)
  return ([en, ro]: Words) => text({ en, ro })
}

function scaleNamed(slug: string): NumberedScale {
  const scale = scales.find((one) => one.slug === slug)
  if (!scale) throw new Refusal({ errorMessage: 'There is no such test' }, 404)
  return scale
}

function summaryOf(c: Call, { id, code, slug, name, about, minutes, questions }: NumberedScale) {
  const text = wordsFor(c)
  return {
    id,
    code,
    slug,
    name: text(name),
    content: text(about),
    metaDescription: text(about),
    photo: code.toLowerCase(),
    imageAlt: text(name),
    duration: minutes,
    questionCount: questions.length,
  }
}

// This must be registered before `/scale/:slug`, which would otherwise take "all" for the slug of
// a test.
scaleRoutes.get(`${base}/scale/all`, (c) => c.json(scales.map((scale) => summaryOf(c, scale))))

scaleRoutes.get(`${base}/scale/all/for/user`, signedIn, (c) => {
  // `runsOf` leaves out unfinished runs, and the set makes a test that was taken several times
  // appear once. The list keeps the order of `scales`, not the order in which the tests were
  // taken.
  const taken = new Set(runsOf(c, c.var.user.id).map(({ scaleId }) => scaleId))
  return c.json(scales.filter(({ id }) => taken.has(id)).map((scale) => summaryOf(c, scale)))
})

scaleRoutes.get(`${base}/scale/history/:slug`, signedIn, (c) => {
  const { id, name, dimensions } = scaleNamed(c.req.param('slug'))
  const text = wordsFor(c)
  // The language picker also chooses the locale, so dates match the language of the other texts.
  const day = new Intl.DateTimeFormat(text(['en-GB', 'ro']), { dateStyle: 'medium' })
  const runs = runsOf(c, c.var.user.id).filter(({ scaleId }) => scaleId === id)
  // One series per dimension, with one point per run, the oldest first. `scoresOf` has to return
  // scores in the order of `dimensions`, because `place` is used as the index into both. Two runs
  // on the same day stay two points with the same label.
  const history: ScaleHistory = {
    title: text(name),
    series: dimensions.map((dimension, place) => ({
      name: text(dimension.name),
      data: runs.map((run) => ({ x: day.format(run.finishedAt), y: scoresOf(run)[place]!.score })),
      thresholds: dimension.bands.map(({ min, max, message }) => ({
        from: min,
        to: max,
        name: text(message),
      })),
    })),
  }
  return c.json(runs.length ? history : { title: history.title, series: [] })
})

scaleRoutes.get(`${base}/scale/:slug`, (c) => {
  const scale = scaleNamed(c.req.param('slug'))
  const text = wordsFor(c)
  const info: ScaleInfo = {
    ...summaryOf(c, scale),
    description: text(scale.description),
    disclaimer: text(disclaimer),
    canonical: { en: scale.slug, ro: scale.slug },
    requiresLoginBeforeResults: scale.asksForLogin,
  }
  return c.json(info)
})
/**
 * A constant may stand below the handler that uses it, because handlers run only after the module
 * has loaded.
 */
const disclaimer: Words = [
  'This test is a first orientation. It makes no diagnosis and replaces no talk with a specialist.',
  'Testul este o primă orientare. Nu pune un diagnostic și nu înlocuiește discuția cu un specialist.',
]

scaleRoutes.get(`${base}/scale/:slug/questions`, (c) => {
  const { id: scaleId, sections } = scaleNamed(c.req.param('slug'))
  const text = wordsFor(c)
  return c.json(
    sections.map(({ name, description, questions }) => ({
      scaleId,
      name: name && text(name),
      description: description && text(description),
      questions: questions.map((question) => shown(c, question)),
    })),
  )
})

/**
 * Calls itself for follow-ups, so nested ones come out nested too. `activateOn` is the triggering
 * answer as a string, so an `on` of 3 becomes "3", and `orderNo` counts from 1.
 */
function shown(c: Call, question: NumberedQuestion): ScaleQuestion {
  const text = wordsFor(c)
  const { id, name, type, options, min, max, followUps } = question
  return {
    id,
    name: text(name),
    answer: { type, answersArray: options?.map(text), min, max },
    dependentQuestions: followUps.map((next, place) => ({
      ...shown(c, next),
      orderNo: place + 1,
      activateOn: String(next.on),
    })),
  }
}

scaleRoutes.on('POST', [`${base}/respondent/save`, `${base}/respondent/save/:id`], async (c) => {
  const { questionID, scaleID, value, finished, forceNew } = await c.req.json()
  const id = c.req.param('id')
  // A test that somebody began while logged in can only be continued while logged in.
  if (id && runsIn(c).get(id)?.personId && !currentUser(c)) return noSession(c)
  // With `forceNew` the id is dropped, and `runToAnswer` starts a fresh run instead of continuing
  // the old one.
  const run = runToAnswer(c, forceNew ? undefined : id, scaleID)
  const asked = scales
    .find(({ id }) => id === run.scaleId)
    ?.questions.flatMap((question) => [question, ...question.followUps])
    .find(({ id }) => id === questionID)
  if (!asked) throw new Refusal({ errorMessage: 'This test has no such question' })
  // Answers are stored by question id, so answering a question again replaces the earlier answer.
  run.answers[asked.id] = check(asked, value)
  // The first finishing time stays, so a later correction does not move the run in the history.
  if (finished) run.finishedAt ??= Date.now()
  return c.json(run.id)
})

/** Everybody who has the link can read the results, so people can share them. */
scaleRoutes.get(`${base}/respondent/:id/result`, (c) => {
  const run = runsIn(c).get(c.req.param('id'))
  if (!run?.finishedAt) throw new Refusal({ errorMessage: 'There are no such results' }, 404)
  const text = wordsFor(c)
  // Each result carries all its bands along with the score, and the receiver picks the band that
  // fits.
  const results = scoresOf(run).map(({ dimension: { icon, name, bands }, score }): ScaleResult => ({
    icon,
    name: text(name),
    scoring: score,
    thresholds: bands.map(
      ({ min, max, message, advice, articles: read, products: offered, specialists }) => ({
        min,
        max,
        specialists,
        message: text(message),
        action: text(advice),
        articles: idsOf(published, read),
        products: idsOf(products, offered),
      }),
    ),
  }))
  return c.json(results)
})

/**
 * Goes through the records, not the slugs: ids come out in the order of the records, a slug
 * without a record is skipped, and a band without a list gives an empty array.
 */
const idsOf = (records: { id: number; slug: string }[], slugs: string[] = []) =>
  records.filter(({ slug }) => slugs.includes(slug)).map(({ id }) => id)

scaleRoutes.post(`${base}/respondent/linkToUser`, signedIn, async (c) => {
  const { respondentIds } = await c.req.json()
  for (const id of respondentIds) {
    const run = runsIn(c).get(id)
    // A run that already has an owner keeps it, so repeating the request changes nothing. Unknown
    // ids are passed over.
    if (run) run.personId ??= c.var.user.id
  }
  return c.json(true)
})

/** Lists the wellbeing tests to which the user's company invites its employees. */
scaleRoutes.get(`${base}/campaign/user`, signedIn, (c) => {
  const text = wordsFor(c)
  const campaign: AssessmentCampaign = {
    name: text(['How are you, all around?', 'Cum vă simțiți, de fapt?']),
    description: text([
      'Eleven parts of your wellbeing in eight minutes, just for you.',
      'Unsprezece părți ale stării de bine în opt minute, doar pentru dumneavoastră.',
    ]),
    url: 'wellbeing-at-work',
    slug: 'veltora',
  }
  // Users without a business unit get an empty list, not an error.
  return c.json(c.var.user.details.businessUnit ? [campaign] : [])
})
