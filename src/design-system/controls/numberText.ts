/** Reads a number as people write it: "1.234,50", "1,234.50" and "1 234.5" are the same. Undefined if there is none. */
export function readNumber(typed: string): number | undefined {
  // What follows the last digit doesn't count, such as ",-" in "300,-".
  const text = typed.replace(/[^\d.,-]|\D+$/g, '')
  if (!text) return undefined
  // "1.234" and "1,234,567" are whole numbers. In other numbers, the decimals follow the last "." or ",".
  const isWhole = /^-?[1-9]\d{0,2}([.,])\d{3}(\1\d{3})*$/.test(text)
  const end = isWhole ? text.length : Math.max(text.lastIndexOf('.'), text.lastIndexOf(','))
  const digits = (part: string) => part.replace(/[.,]/g, '')
  const number = end < 0 ? Number(text) : Number(`${digits(text.slice(0, end))}.${text.slice(end + 1)}`)
  return Number.isNaN(number) ? undefined : number
}

export interface NumberSteps {
  min?: number
  max?: number
  step?: number
}

/** The next step up or down. Steps count from `min`: if `min` and `step` are 15, a step up from 50 leads to 60. */
export function stepped(
  from: number,
  way: 1 | -1,
  { min = 0, max = Infinity, step = 1 }: NumberSteps,
): number {
  const steps = (from - min) / step
  const next = min + step * (way > 0 ? Math.floor(steps) + 1 : Math.ceil(steps) - 1)
  const allowed = Math.min(Math.max(next, min), max)
  // A step up doesn't change a number above `max`, and a step down doesn't change a number below `min`.
  return way > 0 ? Math.max(from, allowed) : Math.min(from, allowed)
}
