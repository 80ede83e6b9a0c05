import type { ScaleAnswer } from '@/types/scale'
import { demoAccount } from '../people/records'
import { currentUser } from '../people/signedIn'
import { Refusal, type Call } from '../server/routes'
import { remember } from '../server/state'
import { fromToday, minute } from '../server/time'
import { scales, type NumberedScale } from './scales'

/** A run holds somebody's answers to a test. Taking the test again starts a new run. */
export interface Run {
  /** Everybody who knows the id can read the results. */
  id: string
  /** Missing while a visitor takes the test, until she logs in. */
  personId?: number
  scaleId: number
  /** The answers by the question's id. */
  answers: Record<string, ScaleAnswer>
  finishedAt?: number
}

/** Two tests that the demo client has taken before: how long ago, and the option that she chose for each question. */
const earlier: [code: string, runs: [daysAgo: number, hour: number, options: number[]][]][] = [
  [
    'PHQ9',
    [
      [172, 21, [2, 1, 3, 3, 4, 1]],
      [131, 20, [2, 2, 3, 2, 3, 1]],
      [96, 9, [1, 2, 2, 1, 2, 1]],
      [40, 19, [1, 1, 1, 0, 1, 0]],
      [12, 18, [0, 4, 1, 1, 1, 0]],
    ],
  ],
  [
    'DASS',
    [
      [118, 22, [4, 3, 4, 3, 2, 2, 2, 3, 1]],
      [75, 8, [3, 3, 3, 4, 3, 3, 1, 2, 1]],
      [75, 21, [2, 2, 3, 2, 2, 1, 1, 2, 1]],
      [19, 20, [1, 1, 2, 2, 0, 1, 0, 4, 0]],
    ],
  ],
]

export const runsIn = remember((state) => {
  const personId = demoAccount(state, 'client').id
  const runs = earlier.flatMap(([code, times]) => {
    const scale = scales.find((one) => one.code === code)!
    return times.map(([daysAgo, hour, options]): Run => ({
      id: crypto.randomUUID(),
      personId,
      scaleId: scale.id,
      answers: Object.fromEntries(scale.questions.map(({ id }, place) => [id, options[place]!])),
      finishedAt: fromToday(-daysAgo, hour) + 12 * minute,
    }))
  })
  return new Map(runs.map((run) => [run.id, run]))
})

export const scaleOf = ({ scaleId }: Run): NumberedScale => scales.find(({ id }) => id === scaleId)!

/** Starts a test. If there is an `id`, the user continues a test that they started earlier. */
export function runToAnswer(c: Call, id: string | undefined, scaleId: unknown): Run {
  const personId = currentUser(c)?.id
  if (!id) {
    const scale = scales.find((one) => one.id === scaleId)
    if (!scale) throw new Refusal({ errorMessage: 'There is no such test' })
    const run: Run = { id: crypto.randomUUID(), personId, scaleId: scale.id, answers: {} }
    runsIn(c).set(run.id, run)
    return run
  }
  const run = runsIn(c).get(id)
  if (!run || (run.personId && run.personId !== personId) || run.scaleId !== scaleId) {
    throw new Refusal({ errorMessage: 'This test was begun by somebody else, or not at all' })
  }
  return run
}

/** The tests that a person has finished, the oldest first. */
export const runsOf = (c: Call, personId: number) =>
  [...runsIn(c).values()]
    .filter((run) => run.personId === personId && run.finishedAt)
    .sort((one, other) => one.finishedAt! - other.finishedAt!)
