import type { ScaleAnswer, ScaleQuestion } from '@/types/scale'

const ADULT = 18

export function adultSince(now = new Date()): Date {
  return new Date(now.getFullYear() - ADULT, now.getMonth(), now.getDate())
}

/** Returns the first value of a question's control: the earlier answer, or a default that suits most people. */
export function startValue(
  { answer: { type, min = 0, max = 0 } }: ScaleQuestion,
  earlier?: ScaleAnswer,
): ScaleAnswer | undefined {
  if (earlier !== undefined) return type === 'YEARPICKER' ? String(earlier) : earlier
  if (type === 'SLIDER') return Math.min(Math.max(0, min), max)
  if (type === 'DATEPICKER') return new Date()
  if (type === 'YEARPICKER') return String(adultSince().getFullYear())
}
