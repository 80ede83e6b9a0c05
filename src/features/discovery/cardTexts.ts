import type { SearchFilterOption } from '@/types/searchFilterOption'
import type { SpecialistCard } from '@/types/specialistCard'

/** Returns a rating with one or two decimals, such as "4.8" or "4.33". The back end may send it as text. */
export function ratingText(rating: number | string): string {
  const value = Number(rating)
  const hundredths = Math.round(value * 100)
  return value === hundredths / 100 ? (Math.round(hundredths / 10) / 10).toFixed(1) : value.toFixed(2)
}

/** Returns a specialist's number of sessions as text, such as "100+" for 120. */
export function sessionsText(sessions: number): string {
  const atLeast = [1000, 500, 100, 30].find((count) => sessions >= count)
  return atLeast ? `${atLeast}+` : '< 30'
}

/** The name of a specialist's field: the speciality of a doctor, or the domain of anybody else. */
export function fieldName(
  { domain, speciality, specialityName }: Partial<SpecialistCard>,
  domains: SearchFilterOption[],
  specialities: SearchFilterOption[],
): string | undefined {
  const nameIn = (options: SearchFilterOption[], code?: string) =>
    options.find((option) => option.code === code)?.name
  return domain && domain !== 'MEDICAL'
    ? nameIn(domains, domain)
    : specialityName || nameIn(specialities, speciality)
}
