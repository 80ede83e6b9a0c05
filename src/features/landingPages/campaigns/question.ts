export interface Question {
  question: string
  answer: string
  /** A link after the answer. `after` is the text that follows the link. */
  link?: { text: string; href: string }
  after?: string
}
