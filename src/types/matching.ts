/** A question that the client answers so that the back end can find a suitable specialist. */
export interface MatchingQuestion {
  /** The question's code, such as "GENDER" or "AGE". */
  code?: string
  /** The question's text. */
  name?: string
  /** Kind of answer field: "radio", "textarea", "ddl" (a select), or a name such as "input-text" or "input-number". */
  type?: string
  /** Labels of the possible answers by answer key. Null until the questions are loaded. */
  values?: Record<string, string> | null
  description?: string
  symptomMatching?: boolean
  /** Position of the question in the dialogue about a symptom. */
  index?: number
}

/** Answers by question code. An answer is the key of a possible answer, an age or a text. */
export type MatchingAnswers = Record<string, string | number>

/** The client's progress with the matching questions. The back end keeps it for the next visit. */
export interface MatchingProgress {
  /** When the progress was saved, in epoch milliseconds. Empty if there is nothing to continue. */
  timestamp: number | ''
  page: number | string
  languageCode?: string | null
  domainAreaCode: string | null
  domainId: number | null
  answers: MatchingAnswers | null
}

/** The result of the questions about a symptom. */
export interface SymptomMatch {
  condition?: {
    /** Id of the medical condition that fits the answers, or "NF" if none does. */
    id: string | number
    name?: string
    /** Names of product tags. With the first one, the app finds a product to suggest. */
    categories?: string[]
    extras?: { hint?: string }
  }
}
