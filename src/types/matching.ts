/** A question by which the matching finds a specialist. */
export interface MatchingQuestion {
  /** "GENDER", "AGE", "PROBLEM", "PROBLEM_SHORT" or one of the domain's own codes. */
  code?: string
  /** The question's text. */
  name?: string
  /** How it is answered: "radio", "textarea", "ddl", or a kind of input with "text" or "number" in its name. */
  type?: string
  /** Answer key to label; null while no questions are loaded. */
  values?: Record<string, string> | null
  description?: string
  symptomMatching?: boolean
  /** Its place in the symptom dialogue. */
  index?: number
}

/** Question code to answer: the key of a value, the age, or a text. */
export type MatchingAnswers = Record<string, string | number>

/** How far somebody has come with the questions; the back end keeps it until the next visit. */
export interface MatchingProgress {
  /** When it was kept, in milliseconds; "" when there is nothing to go on with. */
  timestamp: number | ''
  page: number | string
  languageCode?: string | null
  domainAreaCode: string | null
  domainId: number | null
  answers: MatchingAnswers | null
}

/** How the questions about a symptom end. */
export interface SymptomMatch {
  condition?: {
    /** "NF" when no condition fits. */
    id: string | number
    name?: string
    /** The first one leads to a product. */
    categories?: string[]
    extras?: { hint?: string }
  }
}
