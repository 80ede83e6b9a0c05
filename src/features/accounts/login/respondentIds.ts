import { getSessionStorage } from '@/core/storage'

/** Self-assessments that the user filled in before having an account. */
export function storedRespondentIds(): string[] {
  try {
    return JSON.parse(getSessionStorage().getItem('respondentIds') ?? '[]')
  } catch {
    return []
  }
}
