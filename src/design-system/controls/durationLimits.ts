/** The shortest and the longest duration, in minutes. */
export interface DurationLimits {
  min: number
  max: number
}

export const defaultLimits: DurationLimits = { min: 15, max: 120 }

/** Whether the user can choose this duration. `minutes` is null while the user is still choosing the hours. */
export function isDurationAllowed(
  { min, max }: DurationLimits,
  hours: number,
  minutes: number | null,
): boolean {
  if (minutes === null) return hours <= Math.floor(max / 60)
  const duration = 60 * hours + minutes
  return duration >= min && duration <= max
}
