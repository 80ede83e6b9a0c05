export type Words = [en: string, ro: string]

export interface Scale {
  code: string
  slug: string
  name: Words
  /** A description in one sentence. */
  about: Words
  /** A longer description, as HTML. */
  description: Words
  /** How many minutes the test takes. */
  minutes: number
  asksForLogin?: boolean
  sections: { name?: Words; description?: Words; questions: Question[] }[]
  /** What the test measures. A high score is always bad, so dimensions are named after problems, such as "Stress". */
  dimensions: [Dimension, ...Dimension[]]
}

export interface Question {
  name: Words
  type: 'RADIO' | 'DDL' | 'SLIDER' | 'DATEPICKER' | 'YEARPICKER' | 'INPUT' | 'CHECK'
  /** The options, from the lowest to the highest score, or the other way round if the question `isReversed`. */
  options?: Words[]
  isReversed?: boolean
  min?: number
  max?: number
  /** The answer adds to the score of the dimension with this `icon`. By default, that is the first dimension. */
  countsFor?: string
  /** Further questions. A follow-up is asked only if the answer to this question equals the follow-up's `on`. */
  followUps?: FollowUp[]
}

export type FollowUp = Question & { on: number }

export interface Dimension {
  icon: string
  name: Words
  bands: Band[]
}

export interface Band {
  /** The message and the advice are shown for scores from `min` to `max`. */
  min: number
  max: number
  message: Words
  advice: Words
  /** The slugs of the recommended articles and products. */
  articles?: string[]
  products?: string[]
  specialists?: string[]
}

export const choice = (name: Words, options: Words[], more?: Partial<Question>): Question => ({
  name,
  options,
  type: 'RADIO',
  ...more,
})

/** Sets each band's `min` to one more than the previous band's `max`. The first band begins at 0. */
export const upward = (...bands: Omit<Band, 'min'>[]): Band[] =>
  bands.map((band, place) => ({ ...band, min: (bands[place - 1]?.max ?? -1) + 1 }))

export const howOften: Words[] = [
  ['Never', 'Niciodată'],
  ['Rarely', 'Rareori'],
  ['Sometimes', 'Uneori'],
  ['Often', 'Deseori'],
  ['Almost always', 'Aproape mereu'],
]

export const urgentHelp: Words = [
  '<p>Your answers say that things are very hard now. That can change, and it changes sooner with help: from somebody close to you, from your doctor or from a specialist.</p><p>If you are thinking of harming yourself, or feel unsafe, please call <a href="tel:112">112</a> now.</p>',
  '<p>Răspunsurile spun că acum este foarte greu. Se poate schimba, și mai repede cu ajutor: de la cineva apropiat, de la medic sau de la un specialist.</p><p>Dacă vă gândiți să vă faceți rău sau nu vă simțiți în siguranță, sunați acum la <a href="tel:112">112</a>.</p>',
]
