import type { ScaleAnswer } from '@/types/scale'
import { Refusal } from '../server/routes'
import type { Dimension } from './scale'
import { scaleOf, type Run } from './runs'
import type { NumberedQuestion, NumberedScale } from './scales'

/** Returns the answer if it is valid. Otherwise throws, for example if a number is outside a slider's range. */
export function check({ type, options, min = 0, max = 0 }: NumberedQuestion, value: unknown): ScaleAnswer {
  const highest = options ? options.length - 1 : max
  const isFine =
    options || type === 'SLIDER'
      ? Number.isInteger(value) && Number(value) >= min && Number(value) <= highest
      : ['string', 'number', 'boolean'].includes(typeof value)
  if (!isFine) throw new Refusal({ errorMessage: 'This is no answer to the question' })
  return value as ScaleAnswer
}

function weightOf({ type, options, isReversed }: NumberedQuestion, answer: ScaleAnswer | undefined): number {
  if (answer === undefined || !(options || type === 'SLIDER')) return 0
  return isReversed && options ? options.length - 1 - Number(answer) : Number(answer)
}

/**
 * Returns the score of a dimension. If the user changes an answer, the follow-up questions of the old answer no longer
 * count.
 */
export function scoreOf(scale: NumberedScale, { icon }: Dimension, answers: Run['answers']): number {
  const weights = scale.questions
    .filter(({ countsFor = scale.dimensions[0].icon }) => countsFor === icon)
    .flatMap((question) => [
      weightOf(question, answers[question.id]),
      ...question.followUps
        .filter(({ on }) => on === answers[question.id])
        .map((followUp) => weightOf(followUp, answers[followUp.id])),
    ])
  return weights.reduce((sum, weight) => sum + weight, 0)
}

export const scoresOf = (run: Run) => {
  const scale = scaleOf(run)
  return scale.dimensions.map((dimension) => ({
    dimension,
    score: scoreOf(scale, dimension, run.answers),
  }))
}
