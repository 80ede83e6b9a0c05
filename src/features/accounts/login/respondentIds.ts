import { getSessionStorage } from '@/core/storage'

/** The ids of the self-assessments that the user filled in before logging in. */
export const storedRespondentIds = () => getSessionStorage().getJson<string[]>('respondentIds') ?? []
