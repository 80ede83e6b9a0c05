import { slugify } from '@/core/formats/text'
import type { LocaleText } from '../server/localeText'
import type { Drawing } from './pictures'

interface Extras {
  /** By which a match recommends it, in either language; an address holds its slug. */
  tag?: LocaleText
  /** The identifier under which the website's home page features it; the others go by their English slug. */
  uuid?: string
  /** The search knows nothing of it. */
  isUnlinked?: boolean
  /** On its picture, in place of the category's. */
  shape?: Drawing['shape']
}

/** `specialists` are the user ids of those who offer it. */
type Row = [en: string, ro: string, specialists: number[], extras?: Extras]

/** By the category's English slug. */
const rows: Record<string, Row[]> = {
  'physical-health': [
    [
      'Headaches that come back',
      'Dureri de cap care revin',
      [2001, 2011],
      { tag: { en: 'Headaches', ro: 'Dureri de cap' } },
    ],
    [
      'A doctor who listens',
      'Un medic care ascultă',
      [2001, 2005, 2022],
      { tag: { en: 'Other', ro: 'Altele' } },
    ],
    ['A back that hurts', 'Dureri de spate', [2013, 2019]],
    ['Always tired', 'Mereu fără energie', [2005, 2012, 2020]],
    ['Dermatology', 'Dermatologie', [2005], { uuid: 'fqiRRQ9P7Jy7EvMr2uzzYe' }],
    ['Endocrinology', 'Endocrinologie', [2005, 2012], { uuid: 'du6qgboEjDffWiReFpvpqw' }],
    ['Psychiatry', 'Psihiatrie', [2001, 2022], { uuid: 'fPXS38n7m5CbT1vh7rGzbC' }],
    ['Women’s health', 'Sănătatea femeii', [2005, 2019], { uuid: 'incigkBMnV8HAqRcW1kvbR' }],
    ['Diabetes and diet', 'Diabet și nutriție', [2005, 2012, 2020], { uuid: '5imTmmjkTRDnazm4fUTCRi' }],
  ],
  'mental-health': [
    [
      'Someone to talk to',
      'Cineva cu care să vorbiți',
      [2001, 2002, 2003, 2004, 2006, 2008, 2010, 2014, 2015, 2016, 2017, 2018, 2022, 2023],
    ],
    ['Living with anxiety', 'Viața cu anxietate', [2002, 2004, 2008, 2015]],
    ['When nothing brings joy', 'Când nimic nu mai bucură', [2001, 2002, 2008, 2010, 2018, 2023]],
    ['Sleeping through the night', 'Somn odihnitor', [2001, 2007, 2011]],
    ['After a loss', 'După o pierdere', [2010]],
    ['Depression', 'Depresie', [2001, 2002, 2010, 2018, 2023], { uuid: '34U3TcJpuiuhT6AowftUvS' }],
    ['Stress', 'Stres', [2002, 2004, 2007, 2018], { uuid: '6e924E3uignKV61Pc2xrRj' }],
    ['Anxiety', 'Anxietate', [2002, 2004, 2008, 2015], { uuid: 'cLTecz7VZbFyqXcfFZgAFQ' }],
    ['Burnout', 'Burnout', [2002, 2004, 2015], { uuid: '7REaDxJW2wtytnx7Se2ENh' }],
    ['Panic attacks', 'Atacuri de panică', [2001, 2002, 2015], { uuid: '41mb9Sq3f8nnT9bL7yDunV' }],
  ],
  'health-at-work': [
    ['Calm at work', 'Calm la muncă', [2002, 2004, 2018]],
    ['The next step in your career', 'Următorul pas în carieră', [3001, 2016, 2021]],
    ['Leading a team for the first time', 'Prima dată la conducerea unei echipe', []],
  ],
  'financial-health': [
    ['A budget that holds', 'Un buget care rezistă', [2009]],
    ['Getting out of debt', 'Ieșirea din datorii', [2009], { isUnlinked: true }],
  ],
  'health-on-your-plate': [
    ['Eating without a diet', 'Hrană fără dietă', [2012, 2020]],
    ['Eating when stressed', 'Mâncatul pe fond de stres', [2002, 2012, 2020]],
  ],
  'family-health': [
    ['Talking as a couple again', 'Din nou în dialog, în cuplu', [2003, 2017]],
    ['Raising a teenager', 'Părinte de adolescent', [2006, 2014]],
  ],
  'health-at-home': [
    ['Ten quiet minutes a day', 'Zece minute de liniște pe zi', [2007, 2019]],
    ['Online yoga classes', 'Cursuri yoga online', [2019]],
  ],
  'winter-days': [['The winter blues', 'Tristețea de iarnă', [2008, 2018]]],

  // Those of one partner alone
  'nights-on-call': [
    ['Sleep after a night shift', 'Somn după tura de noapte', [2001, 2007, 2019]],
    ['Switching off after an alert', 'Liniște după o alertă', [2002, 2004, 2018]],
  ],
  'back-at-work': [['After parental leave', 'După concediul de creștere a copilului', [2006, 2016]]],
  'calm-days-bundle': [
    ['Fewer worries', 'Mai puține griji', [2002, 2008, 2018]],
    ['A pause in the working day', 'O pauză în ziua de lucru', [2007, 2019], { shape: 'sun' }],
  ],
  'good-nights-bundle': [
    ['An evening without screens', 'O seară fără ecrane', [2007, 2016]],
    ['When sleep won’t come', 'Când somnul nu vine', [2001, 2022], { shape: 'leaf' }],
  ],
  'strong-together-bundle': [
    ['Arguing fairly', 'Certuri fără răni', [2017]],
    ['Parents as a team', 'Părinți în echipă', [2006, 2014], { shape: 'steps' }],
  ],
  'medarova-specialities': [
    ['Psychiatric consultation', 'Consultație psihiatrică', [2001, 2022], { shape: 'sun' }],
    ['Neurology', 'Neurologie', [2001, 2011]],
    ['Internal medicine', 'Medicină internă', [2005, 2022], { shape: 'heart' }],
    ['Nutrition and diabetes', 'Nutriție și diabet', [2012, 2020], { shape: 'leaf' }],
    ['Physiotherapy', 'Fizioterapie', [2013, 2019], { shape: 'steps' }],
    ['Clinical psychology', 'Psihologie clinică', [2002, 2015, 2018], { shape: 'sun' }],
    ['Child and family psychology', 'Psihologia copilului și a familiei', [2006, 2014], { shape: 'heart' }],
  ],
  'salvenor-fields': [
    ['After a stay in hospital', 'După spitalizare', [2002, 2010], { shape: 'cross' }],
    ['Living with a long illness', 'Viața cu o boală de durată', [2008, 2018, 2022], { shape: 'sun' }],
    ['Movement without fear', 'Mișcare fără teamă', [2013, 2019], { shape: 'steps' }],
    ['Talks for relatives', 'Discuții pentru aparținători', [2006, 2017], { shape: 'heart' }],
  ],
  'dasolin-results': [
    ['Blood tests', 'Analize de sânge', [2001, 2005]],
    ['Hormones and thyroid', 'Hormoni și tiroidă', [2001, 2022], { shape: 'sun' }],
    ['Vitamins and minerals', 'Vitamine și minerale', [2001, 2012], { shape: 'leaf' }],
  ],
  'dasolin-consult': [
    ['Cholesterol and heart', 'Colesterol și inimă', [2001, 2005], { shape: 'heart' }],
    ['Iron and tiredness', 'Fier și oboseală', [2001, 2020], { shape: 'leaf' }],
    ['Sugar in the blood', 'Glicemie', [2001, 2012]],
  ],
}

/** The topics of the help store. */
export const products = Object.entries(rows)
  .flatMap(([category, some]) => some.map((row) => ({ category, row })))
  .map(({ category, row: [en, ro, specialists, extras] }, place) => ({
    ...{ id: place + 1, uuid: slugify(en), slug: slugify(en), title: { en, ro }, category, specialists },
    ...{ slugs: { en: slugify(en), ro: slugify(ro) } },
    ...extras,
  }))

export type Product = (typeof products)[number]

/** By which the search knows the products of a specialist. */
export const productIdsOf = (specialistId: number) =>
  products.filter(({ specialists }) => specialists.includes(specialistId)).map(({ uuid }) => uuid)
