export interface NpsQuestion {
  /** The score, or the question that follows for a less or a very satisfied user. */
  questionCode: 'SCORE' | 'LESS_SATISFIED' | 'VERY_SATISFIED'
  questionTypeCode: 'SCORE' | 'TEXTAREA'
  /** The top of the score's scale. */
  maxValue: number
  label: string
  /** No question is left. */
  finished: boolean
}
