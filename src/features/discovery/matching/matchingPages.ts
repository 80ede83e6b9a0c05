export type Step = 'language' | 'area' | 'domain' | 'question' | 'account' | 'result' | 'search'

/** The steps before the questions. The medical area has only one domain, so there the client doesn't choose one. */
export const stepsBefore = (areaCode: string | null): Step[] =>
  areaCode === 'MEDICAL' ? ['language', 'area'] : ['language', 'area', 'domain']

/** The page on which a client describes a medical symptom. The back end's questions about it follow. */
export const SYMPTOM_PAGE = 5

export const pageTotal = (questionCount: number) => 4 + questionCount

interface Place {
  /** Starts at 1. */
  page: number
  areaCode: string | null
  questionCount: number
  isLoggedIn: boolean
  /** There are no more questions about the symptom. */
  hasEnded: boolean
}

/** Returns the step to show. Visitors must log in before they see the result. */
export function stepAt({ page, areaCode, questionCount, isLoggedIn, hasEnded }: Place): Step {
  if (hasEnded) return isLoggedIn ? 'result' : 'account'
  if (page >= pageTotal(questionCount)) return isLoggedIn ? 'search' : 'account'
  return stepsBefore(areaCode)[page - 1] ?? 'question'
}
