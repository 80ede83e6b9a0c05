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
