import { getSessionStorage } from '@/core/storage'

/** The ids of the self-assessments that the user filled in before logging in. */
export function storedRespondentIds(): string[] {
  try {
    return JSON.parse(getSessionStorage().getItem('respondentIds') ?? '[]')
  } catch {
    return []
  }
}
