export interface Question {
  question: string
  answer: string
  /** Goes on with the answer, and `after` ends it. */
  link?: { text: string; href: string }
  after?: string
}
