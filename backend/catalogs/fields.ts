/*
 * Holds the fixed data from which filters and forms build their choices, with each name in English
 * and Romanian. The lists form a tree that is joined by codes: a speciality names its domain in
 * `domain`, and a domain names its area in `areaCode`. The route files read these arrays and pick
 * the text for the language of the request, so both languages stay side by side here. The links
 * are plain strings that the compiler doesn't check, so a changed code has to be changed wherever
 * another list refers to it.
 */
import type { LocaleText } from '../server/localeText'

/**
 * The shape that all lists here share. Lists with more properties extend it with an intersection
 * type. The filter routes copy those extra properties into their replies unchanged and translate
 * only `name` and `description`.
 */
export interface Field {
  /**
   * Identifies the entry within its own list only: `MEDICAL` is the code of an area and also of a
   * domain.
   */
  code: string
  /**
   * Holds the text in every language at once. The routes reduce it to one string for each request.
   */
  name: LocaleText
  /**
   * Entries without a description, such as the specialities, lead to an undefined value in the
   * reply, which JSON leaves out.
   */
  description?: LocaleText
}

/**
 * The top level of the tree. Each `areaCode` in `domains` must equal one of these codes.
 * `WELLBEING` groups seven domains, while `MEDICAL` has a single one.
 */
export const domainAreas: Field[] = [
  {
    code: 'WELLBEING',
    name: { en: 'Wellbeing', ro: 'Stare de bine' },
    description: {
      en: 'Mind, family, work, money, food and movement',
      ro: 'Minte, familie, muncă, bani, alimentație și mișcare',
    },
  },
  {
    code: 'MEDICAL',
    name: { en: 'Medical', ro: 'Medical' },
    description: { en: 'Symptoms and conditions', ro: 'Simptome și afecțiuni' },
  },
]

/**
 * `Required` makes the description mandatory here, unlike in the other lists. A domain has two
 * keys: requests for its specialities under `/rest/v2/public/specialties` give the `id`, while the
 * specialities themselves refer to the `code`. For example, id 4 leads to `HEALTH`, and that to
 * the speciality `NUTRITION`. Codes must stay in upper case, because the form route converts the
 * requested code to upper case before it compares.
 */
export const domains: (Required<Field> & { id: number; areaCode: string })[] = [
  {
    id: 1,
    code: 'PSIHO',
    areaCode: 'WELLBEING',
    name: { en: 'Psychological wellbeing', ro: 'Stare de bine psihologică' },
    description: { en: 'Talk to a psychologist', ro: 'Vorbește cu un psiholog' },
  },
  {
    id: 2,
    code: 'FAM',
    areaCode: 'WELLBEING',
    name: { en: 'Parenting and family', ro: 'Parenting și familie' },
    description: { en: 'Children, teenagers and parents', ro: 'Copii, adolescenți și părinți' },
  },
  {
    id: 3,
    code: 'COACH',
    areaCode: 'WELLBEING',
    name: { en: 'Coaching', ro: 'Coaching' },
    description: { en: 'Goals at work and in life', ro: 'Obiective la muncă și în viață' },
  },
  {
    id: 4,
    code: 'HEALTH',
    areaCode: 'WELLBEING',
    name: { en: 'Nutrition', ro: 'Nutriție' },
    description: { en: 'Eat well, without a fight', ro: 'Mănâncă bine, fără luptă' },
  },
  {
    id: 5,
    code: 'FIN_WELL',
    areaCode: 'WELLBEING',
    name: { en: 'Financial wellbeing', ro: 'Stare de bine financiară' },
    description: { en: 'Money without worry', ro: 'Bani fără griji' },
  },
  {
    id: 6,
    code: 'MEDITATION_&_YOGA',
    areaCode: 'WELLBEING',
    name: { en: 'Meditation and yoga', ro: 'Meditație și yoga' },
    description: { en: 'Breathe, stretch and rest', ro: 'Respirație, întindere și odihnă' },
  },
  {
    id: 7,
    code: 'FIT',
    areaCode: 'WELLBEING',
    name: { en: 'Fitness', ro: 'Fitness' },
    description: { en: 'Move at your own pace', ro: 'Mișcare în ritmul dumneavoastră' },
  },
  {
    id: 8,
    code: 'MEDICAL',
    areaCode: 'MEDICAL',
    name: { en: 'Medicine', ro: 'Medicină' },
    description: { en: 'Talk to a doctor', ro: 'Vorbește cu un medic' },
  },
]

/**
 * `domain` must repeat a code from `domains` exactly. With a misspelt code the entry would still
 * compile and appear in the full list, but the lookup by domain id would never find it. The ids
 * are unique within this list but follow no order: 20 and 21 stand between 5 and 6, among the
 * entries of `PSIHO`. A new entry therefore needs an id that is free in the whole list, not just
 * the one after its neighbour. Replies keep the order of the array.
 */
export const specialities: (Field & { id: number; domain: string })[] = [
  { id: 1, domain: 'PSIHO', code: 'ANXIETY', name: { en: 'Anxiety and panic', ro: 'Anxietate și panică' } },
  { id: 2, domain: 'PSIHO', code: 'DEPRESSION', name: { en: 'Depression', ro: 'Depresie' } },
  { id: 3, domain: 'PSIHO', code: 'BURNOUT', name: { en: 'Stress and burnout', ro: 'Stres și epuizare' } },
  { id: 4, domain: 'PSIHO', code: 'COUPLE', name: { en: 'Couples therapy', ro: 'Terapie de cuplu' } },
  { id: 5, domain: 'PSIHO', code: 'TRAUMA', name: { en: 'Trauma and loss', ro: 'Traumă și pierdere' } },
  {
    id: 20,
    domain: 'PSIHO',
    code: 'PSIHO_FAST',
    name: { en: 'Fast psychotherapy', ro: 'Psihoterapie rapidă' },
  },
  { id: 21, domain: 'PSIHO', code: 'FAMILY', name: { en: 'Family therapy', ro: 'Terapie de familie' } },
  { id: 6, domain: 'FAM', code: 'PARENTING', name: { en: 'Parenting', ro: 'Parenting' } },
  { id: 7, domain: 'FAM', code: 'TEENAGERS', name: { en: 'Teenagers', ro: 'Adolescenți' } },
  { id: 8, domain: 'COACH', code: 'CAREER', name: { en: 'Career coaching', ro: 'Coaching în carieră' } },
  { id: 9, domain: 'COACH', code: 'LIFE', name: { en: 'Life coaching', ro: 'Coaching de viață' } },
  { id: 10, domain: 'HEALTH', code: 'NUTRITION', name: { en: 'Everyday nutrition', ro: 'Nutriție zilnică' } },
  { id: 11, domain: 'FIN_WELL', code: 'BUDGET', name: { en: 'Budget and debts', ro: 'Buget și datorii' } },
  {
    id: 12,
    domain: 'MEDITATION_&_YOGA',
    code: 'MINDFULNESS',
    name: { en: 'Mindfulness', ro: 'Mindfulness' },
  },
  {
    id: 13,
    domain: 'FIT',
    code: 'MOBILITY',
    name: { en: 'Mobility and posture', ro: 'Mobilitate și postură' },
  },
  { id: 14, domain: 'MEDICAL', code: 'PSYCHIATRY', name: { en: 'Psychiatry', ro: 'Psihiatrie' } },
  {
    id: 15,
    domain: 'MEDICAL',
    code: 'INTERNALMED',
    name: { en: 'Internal medicine', ro: 'Medicină internă' },
  },
  { id: 16, domain: 'MEDICAL', code: 'NEUROLOGY', name: { en: 'Neurology', ro: 'Neurologie' } },
]

/** Levels of professional experience, by which clients can filter specialists. */
export const proficiencies: Field[] = [
  { code: 'SUPERVISED', name: { en: 'Under supervision', ro: 'Sub supervizare' } },
  { code: 'AUTONOMOUS', name: { en: 'Independent practice', ro: 'Practică autonomă' } },
  { code: 'SPECIALIST', name: { en: 'Specialist', ro: 'Specialist' } },
  { code: 'SENIOR', name: { en: 'Senior specialist', ro: 'Specialist principal' } },
  { code: 'TRAINER', name: { en: 'Supervisor and trainer', ro: 'Supervizor și formator' } },
]

/** The age groups with which a specialist works. */
export const demographics: Field[] = [
  { code: 'CHILDREN', name: { en: 'Children', ro: 'Copii' } },
  { code: 'TEENAGERS', name: { en: 'Teenagers', ro: 'Adolescenți' } },
  { code: 'ADULTS', name: { en: 'Adults', ro: 'Adulți' } },
  { code: 'SENIORS', name: { en: 'Older people', ro: 'Vârstnici' } },
]

/** Benefits that pay for a client's sessions or lower their price. */
export const benefits: (Field & { businessUnit: string; imageUrl?: string; colour?: string })[] = [
  {
    code: 'PELKA_WELLBEING',
    businessUnit: 'PELKA',
    imageUrl: '/benefits/PELKA_WELLBEING',
    colour: '#00857c',
    name: { en: 'Pelka wellbeing package', ro: 'Pachetul Pelka pentru starea de bine' },
  },
  {
    code: 'COMPANY_SESSIONS',
    businessUnit: 'CORPORATE',
    imageUrl: '/benefits/COMPANY_SESSIONS',
    colour: '#5b6cc9',
    name: { en: 'Sessions from your company', ro: 'Ședințe de la companie' },
  },
  {
    code: 'FIRST_SESSION',
    businessUnit: 'PEMIX',
    name: { en: 'First session discount', ro: 'Reducere la prima ședință' },
  },
]
