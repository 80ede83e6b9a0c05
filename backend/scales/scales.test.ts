// @vitest-environment node
import { beforeEach, expect, it } from 'vitest'
import type { ScaleHistory, ScaleResult } from '@/types/scale'
import { askAs } from '../../tests/support/askBackend'
import { createBackend } from '..'
import { published } from '../blog/articles'
import { products } from '../shop/products'
import { scales, type NumberedQuestion } from './scales'
import { scoreOf } from './scoring'

/**
 * The whole file shares this back end. The reset before each test puts the demo data back, so no
 * run saved by one test shows up in the next.
 */
const backend = createBackend()
const base = '/api/assessment'
beforeEach(backend.reset)

/**
 * Returns the answers with the lowest and the highest score, in this order. A question with four
 * options gives [0, 3]. If its options are reversed, it gives [3, 0], because `weightOf` then
 * counts answer 3 as 0 points. A question with neither options nor a slider has no weight, so 0
 * serves for both ends.
 */
const ends = ({ type, options, isReversed, min = 0, max = 0 }: NumberedQuestion) => {
  const all = options ? [0, options.length - 1] : type === 'SLIDER' ? [min, max] : [0, 0]
  return isReversed ? all.reverse() : all
}

it.each(scales)('explains every score of $code, and recommends only what exists', (scale) => {
  // Follow-up questions are answered as well, but `scoreOf` counts only those whose `on` equals
  // the answer to their main question.
  const extreme = (end: 0 | 1) =>
    Object.fromEntries(
      scale.questions
        .flatMap((question) => [question, ...question.followUps])
        .map((question) => [question.id, ends(question)[end]!]),
    )
  for (const dimension of scale.dimensions) {
    expect(scoreOf(scale, dimension, extreme(0))).toBeLessThanOrEqual(dimension.bands[0]!.max)
    // This must match exactly, so whoever adds a question or an option has to adjust the last
    // band, too.
    expect(scoreOf(scale, dimension, extreme(1))).toBe(dimension.bands.at(-1)!.max)
    for (const band of dimension.bands) {
      // The band's slugs must all be among the existing ones. A band without products passes,
      // because its list is empty.
      expect(products.map(({ slug }) => slug)).toEqual(expect.arrayContaining(band.products ?? []))
      expect(published.map(({ slug }) => slug)).toEqual(expect.arrayContaining(band.articles ?? []))
    }
  }
})

it('gives the emergency number in the worst result of every test of low mood', () => {
  const lowMoods = scales.flatMap(({ dimensions }) => dimensions.filter(({ icon }) => icon === 'depression'))
  // Without this count, the loop below would check nothing and still pass if the icon were
  // renamed.
  expect(lowMoods).toHaveLength(4)
  for (const { bands } of lowMoods)
    for (const words of bands.at(-1)!.advice) expect(words).toContain('<a href="tel:112">')
})

const mood = scales.find(({ code }) => code === 'PHQ9')!

/** Answers questions of the mood test, given by their numbers on screen. Returns the run's id. */
async function answer(
  ask: ReturnType<typeof askAs>,
  answers: [place: number, value: unknown, finished?: boolean][],
  begun = '',
): Promise<string> {
  let run = begun
  // Answers are sent one after another, because the reply to the first one brings the run's id,
  // which the next ones need in their URL. If an answer is refused, the reply is an error body,
  // which the caller gets instead of an id.
  for (const [place, value, finished = false] of answers) {
    const body = { questionID: mood.questions[place - 1]!.id, scaleID: mood.id, value, finished }
    run = await (await ask(`${base}/respondent/save${run && `/${run}`}`, body)).json()
  }
  return run
}

it('counts the last answer to each question, and lists a finished run only once', async () => {
  const ask = askAs(backend, 'regular')
  const history = async (): Promise<ScaleHistory> => (await ask(`${base}/scale/history/${mood.slug}`)).json()
  const run = await answer(ask, [
    [1, 3],
    [3, 4],
  ])
  const followUp = { questionID: mood.questions[0]!.followUps[0]!.id, scaleID: mood.id, value: 2 }
  await ask(`${base}/respondent/save/${run}`, followUp)
  // The run isn't finished yet, so the history leaves it out.
  expect(await history()).toMatchObject({ series: [] })

  // Answer 0 finishes the run without adding to its score.
  await answer(ask, [[6, 0, true]], run)
  expect((await history()).series[0]?.data).toMatchObject([{ y: 3 + 2 + 4 }])
  await answer(
    ask,
    [
      [1, 1],
      [6, 1, true],
    ],
    run,
  )
  // The answer to the follow-up question no longer counts, since the first question now has another answer.
  expect((await history()).series[0]?.data).toMatchObject([{ y: 1 + 4 + 1 }])
})

it('lets only the owner of a run continue it or see it in the history', async () => {
  const visitor = askAs(backend)
  const run = await answer(visitor, [[6, 1, true]])
  const readResult = async (): Promise<ScaleResult[]> =>
    (await visitor(`${base}/respondent/${run}/result`)).json()
  expect(await readResult()).toMatchObject([{ icon: 'depression', scoring: 1 }])

  const [owner, other] = [askAs(backend, 'regular'), askAs(backend, 'survey')]
  // The owner links the run first, so the second account's attempt to link it has no effect.
  for (const ask of [owner, other]) await ask(`${base}/respondent/linkToUser`, { respondentIds: [run] })
  const taken = (ask: typeof owner) => ask(`${base}/scale/all/for/user`).then((reply) => reply.json())
  expect([await taken(owner), await taken(other)]).toMatchObject([[{ slug: mood.slug }], []])
  expect(await answer(other, [[6, 0]], run)).toHaveProperty('errorMessage')
  // The visitor who began the run can't continue it either, now that it belongs to an account.
  const afterSession = await visitor(`${base}/respondent/save/${run}`, { scaleID: mood.id })
  expect(await afterSession.text()).toBe('Please relog !')
  expect((await visitor(`${base}/scale/history/${mood.slug}`)).status).toBe(403)
})

it('refuses values that are no answer to the question', async () => {
  // The values are a missing answer, one below the first option, one past the last option (3) and
  // one that is no number.
  for (const value of [undefined, -1, 4, 'much']) {
    expect(await answer(askAs(backend), [[1, value]])).toHaveProperty('errorMessage')
  }
})
