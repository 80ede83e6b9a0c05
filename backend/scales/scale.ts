/** English and Romanian. */
export type Words = [en: string, ro: string]

export interface Scale {
  code: string
  slug: string
  name: Words
  /** In a sentence, and at length as markup. */
  about: Words
  description: Words
  /** How long it takes. */
  minutes: number
  asksForLogin?: boolean
  sections: { name?: Words; description?: Words; questions: Question[] }[]
  /** What it measures. The higher a score, the heavier it weighs, so the names say what there is too much of. */
  dimensions: [Dimension, ...Dimension[]]
}

export interface Question {
  name: Words
  type: 'RADIO' | 'DDL' | 'SLIDER' | 'DATEPICKER' | 'YEARPICKER' | 'INPUT' | 'CHECK'
  /** From what weighs least to what weighs most, or the other way round when it `isReversed`. */
  options?: Words[]
  isReversed?: boolean
  min?: number
  max?: number
  /** The icon of the dimension that it counts for; by default the scale's first one. */
  countsFor?: string
  /** Asked one after the other, as long as the question's answer is what each is asked `on`. */
  followUps?: FollowUp[]
}

export type FollowUp = Question & { on: number }

export interface Dimension {
  icon: string
  name: Words
  bands: Band[]
}

export interface Band {
  /** Both included. */
  min: number
  max: number
  message: Words
  advice: Words
  /** Slugs. */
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

/** For bands that follow each other from 0, each up to its own `max`. */
export const upward = (...bands: Omit<Band, 'min'>[]): Band[] =>
  bands.map((band, place) => ({ ...band, min: (bands[place - 1]?.max ?? -1) + 1 }))

export const howOften: Words[] = [
  ['Never', 'Niciodată'],
  ['Rarely', 'Rareori'],
  ['Sometimes', 'Uneori'],
  ['Often', 'Deseori'],
  ['Almost always', 'Aproape mereu'],
]

/** For the heaviest result of every test of low mood: the first step is a person, not an article. */
export const urgentHelp: Words = [
  '<p>Your answers say that things are very hard now. That can change, and it changes sooner with help: from somebody close to you, from your doctor or from a specialist.</p><p>If you are thinking of harming yourself, or feel unsafe, please call 112 now.</p>',
  '<p>Răspunsurile spun că acum este foarte greu. Se poate schimba, și mai repede cu ajutor: de la cineva apropiat, de la medic sau de la un specialist.</p><p>Dacă vă gândiți să vă faceți rău sau nu vă simțiți în siguranță, sunați acum la 112.</p>',
]
