/*
 * Holds the questions and symptoms of the matching as plain data, with texts in English and
 * Romanian. Most domains get one complete list from `questionsOf`. The medical domain begins with
 * `symptomStart` and goes on with the questions of the symptom that the client chooses. The routes
 * and rules recognise questions and symptoms by their codes and find the next medical question by
 * its position, so both codes and order matter here.
 */
import type { LocaleText } from '../server/localeText'

/**
 * A question in both languages. The routes reduce it to the language of the request before they
 * send it.
 */
export interface Question {
  /**
   * Comes back with the answer as `questionCode`. The route that saves answers compares it with
   * fixed strings such as `PROBLEM` and `GENDER`, so a code can't be renamed here alone.
   */
  code: string
  type: 'radio' | 'ddl' | 'textarea' | 'input-text' | 'input-number'
  name: LocaleText
  description?: LocaleText
  /**
   * The labels of the choices by the value that stands for each. Without it, the client gets
   * `null` for the values.
   */
  values?: Record<string, LocaleText>
}

const gender: Question = {
  code: 'GENDER',
  type: 'radio',
  name: { en: 'What is your gender?', ro: 'Care este genul dumneavoastră?' },
  values: {
    F: { en: 'Female', ro: 'Feminin' },
    M: { en: 'Male', ro: 'Masculin' },
    O: { en: 'Other, or I would rather not say', ro: 'Altul, sau prefer să nu spun' },
  },
}

const age: Question = {
  code: 'AGE',
  type: 'input-number',
  name: { en: 'How old are you?', ro: 'Câți ani aveți?' },
  description: {
    en: 'Some specialists work with certain ages only.',
    ro: 'Unii specialiști lucrează doar cu anumite vârste.',
  },
}

/**
 * The answer to this code is also kept as the record's `problem`, which `match` sends to the
 * specialist as a chat message if the client is signed in.
 */
const problem: Question = {
  code: 'PROBLEM',
  type: 'textarea',
  name: {
    en: 'What would you like to talk about? Please write at least %s characters.',
    ro: 'Despre ce ați vrea să vorbiți? Scrieți cel puțin %s caractere.',
  },
  description: {
    en: 'Write as you would to a friend. Only your specialist will read it.',
    ro: 'Scrieți ca unui prieten. Doar specialistul dumneavoastră va citi.',
  },
}

/** Additional questions of some domains, by the domain's code. */
const ownQuestions: Record<string, Question> = {
  PSIHO: {
    code: 'SINCE',
    type: 'radio',
    name: { en: 'How long have you felt this way?', ro: 'De cât timp vă simțiți așa?' },
    description: {
      en: 'A rough guess is enough.',
      ro: 'O estimare este suficientă.',
    },
    values: {
      DAYS: { en: 'A few days', ro: 'De câteva zile' },
      WEEKS: { en: 'A few weeks', ro: 'De câteva săptămâni' },
      MONTHS: { en: 'Some months', ro: 'De câteva luni' },
      YEARS: { en: 'A year or longer', ro: 'De un an sau mai mult' },
    },
  },
  COACH: {
    code: 'GOAL',
    type: 'radio',
    name: { en: 'What should change first?', ro: 'Ce ar trebui să se schimbe mai întâi?' },
    values: {
      WORK: { en: 'My work', ro: 'Munca mea' },
      TIME: { en: 'How I use my time', ro: 'Felul în care îmi folosesc timpul' },
      COURAGE: { en: 'What I trust myself to do', ro: 'Încrederea în mine' },
    },
  },
  HEALTH: {
    code: 'FOOD',
    type: 'input-text',
    name: { en: 'Is there anything you can’t eat?', ro: 'Există ceva ce nu puteți mânca?' },
    description: { en: '“Nothing” is a fine answer.', ro: '„Nimic” este un răspuns bun.' },
  },
}

/**
 * The inner array is flattened, so a domain without a question of its own adds nothing. `PSIHO`
 * gives PROBLEM, GENDER, AGE and SINCE, while `FIT` gives just the first three.
 */
export const questionsOf = (domain: string) => [problem, gender, age, ...[ownQuestions[domain] ?? []].flat()]

/** How many specialists one person can be matched with in a domain. */
export const matchLimit = (domain: string) => (domain === 'FIN_WELL' ? 1 : 3)

/** The first search for a specialist in this domain fails, to show what the client sees then. */
export const failingDomain = 'FIT'

/**
 * The length of this list sets the numbering of what follows: with three questions here, the
 * choice of a symptom gets index 4. The answer to `PROBLEM_SHORT` starts the dialogue, whereas
 * gender and age don't count as answers in it.
 */
export const symptomStart: Question[] = [
  gender,
  age,
  {
    code: 'PROBLEM_SHORT',
    type: 'input-text',
    name: { en: 'What troubles you most?', ro: 'Ce vă supără cel mai mult?' },
    description: {
      en: 'One symptom in a few words, such as “headache” or “can’t sleep”.',
      ro: 'Un simptom în câteva cuvinte, de exemplu „durere de cap” sau „nu pot dormi”.',
    },
  },
]

export interface Symptom {
  /**
   * Has to be unique, because `symptomOf` takes the first symptom with this code. It is also the
   * value of the client's choice and the id of the condition in the reply.
   */
  code: string
  name: LocaleText
  /** Parts of words by which the symptom is recognised in the client's text. */
  words: string[]
  /**
   * Asked one by one in this order, after the choice of the symptom. The codes must differ within
   * a symptom, because answered codes are kept without duplicates: a repeated code wouldn't raise
   * the count, and the same question would come again.
   */
  questions: Question[]
  /** Missing if no condition fits the symptom. */
  condition?: { name: LocaleText; hint: LocaleText; categories: LocaleText[] }
}

/**
 * Shared by several symptoms, so a change here shows up in each of them. Keys that are whole
 * numbers are listed in ascending order, however they are written here.
 */
const intensity: Question = {
  code: 'INTENSITY',
  type: 'radio',
  name: { en: 'How strong is it?', ro: 'Cât de puternic este?' },
  values: {
    1: { en: 'I notice it', ro: 'Îl observ' },
    2: { en: 'It gets in my way', ro: 'Mă încurcă' },
    3: { en: 'I can’t do anything else', ro: 'Nu pot face nimic altceva' },
  },
}

/**
 * The choices appear in the order of this list. One word may belong to several symptoms: “My head
 * hurts” contains `head` and so offers both headache and dizziness. The typed text goes through
 * `searchText` before the comparison but these words don't, so they must already have the form
 * that it produces.
 */
export const symptoms: Symptom[] = [
  {
    code: 'HEADACHE',
    name: { en: 'Headache', ro: 'Durere de cap' },
    words: ['head', 'cap', 'migr'],
    questions: [
      intensity,
      {
        code: 'PLACE',
        type: 'radio',
        name: { en: 'Where do you feel it?', ro: 'Unde o simțiți?' },
        values: {
          BOTH: { en: 'All around, like a tight band', ro: 'Peste tot, ca o bandă strânsă' },
          ONE: { en: 'On one side', ro: 'Pe o parte' },
        },
      },
    ],
    condition: {
      name: { en: 'Tension headache', ro: 'Cefalee de tensiune' },
      hint: {
        en: 'Rest in a quiet room and drink some water. See a doctor if it comes back often.',
        ro: 'Odihniți-vă într-o cameră liniștită și beți apă. Mergeți la medic dacă revine des.',
      },
      categories: [{ en: 'Headaches', ro: 'Dureri de cap' }],
    },
  },
  {
    code: 'DIZZINESS',
    name: { en: 'Dizziness', ro: 'Amețeală' },
    words: ['head', 'cap', 'dizz', 'amet'],
    questions: [intensity],
  },
  {
    code: 'SLEEP',
    name: { en: 'Trouble sleeping', ro: 'Probleme cu somnul' },
    words: ['sleep', 'dorm', 'somn', 'tired', 'obos'],
    questions: [
      {
        code: 'PROBLEM',
        type: 'textarea',
        name: { en: 'What does a usual night look like?', ro: 'Cum arată o noapte obișnuită?' },
        description: {
          en: 'When you go to bed, when you wake up …',
          ro: 'Când vă culcați, când vă treziți …',
        },
      },
      intensity,
    ],
    condition: {
      name: { en: 'Insomnia', ro: 'Insomnie' },
      hint: {
        en: 'Get up at the same time every day, also after a bad night.',
        ro: 'Treziți-vă la aceeași oră în fiecare zi, și după o noapte grea.',
      },
      categories: [],
    },
  },
]
