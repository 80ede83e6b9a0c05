export interface NpsQuestion {
  /** The survey asks for a score first. The second question depends on how high the score is. */
  questionCode: 'SCORE' | 'LESS_SATISFIED' | 'VERY_SATISFIED'
  questionTypeCode: 'SCORE' | 'TEXTAREA'
  maxValue: number
  label: string
  /** The survey has no more questions. */
  finished: boolean
}
