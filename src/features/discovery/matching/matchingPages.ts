export type Step = 'language' | 'area' | 'domain' | 'question' | 'account' | 'result' | 'search'

/** The steps before the questions. Doctors answer for one domain alone, so there is none to choose. */
export const stepsBefore = (areaCode: string | null): Step[] =>
  areaCode === 'MEDICAL' ? ['language', 'area'] : ['language', 'area', 'domain']

export const pageTotal = (questionCount: number) => 4 + questionCount

interface Place {
  /** From 1. */
  page: number
  areaCode: string | null
  questionCount: number
  isLoggedIn: boolean
  /** There are no more questions about the symptom. */
  hasEnded: boolean
}

/** Visitors need an account before they see where the questions lead. */
export function stepAt({ page, areaCode, questionCount, isLoggedIn, hasEnded }: Place): Step {
  if (hasEnded) return isLoggedIn ? 'result' : 'account'
  if (page >= pageTotal(questionCount)) return isLoggedIn ? 'search' : 'account'
  return stepsBefore(areaCode)[page - 1] ?? 'question'
}
