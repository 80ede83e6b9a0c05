/** The shortest and the longest duration, in minutes. */
export interface DurationLimits {
  min: number
  max: number
}

export const defaultLimits: DurationLimits = { min: 15, max: 120 }

/** Whether Quasar's clock offers this duration. The clock first asks for the hour alone, with null as `minutes`. */
export function isDurationAllowed(
  { min, max }: DurationLimits,
  hours: number,
  minutes: number | null,
): boolean {
  if (minutes === null) return hours <= Math.floor(max / 60)
  const duration = 60 * hours + minutes
  return duration >= min && duration <= max
}
