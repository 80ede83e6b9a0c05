import { slugify } from '@/core/formats/text'
import type { LocaleText } from '../server/localeText'

interface Extras {
  /** By which a match recommends it, in either language; an address holds its slug. */
  tag?: LocaleText
  /** The identifier under which the website's home page features it; the others go by their English slug. */
  uuid?: string
  /** The search knows nothing of it. */
  isUnlinked?: boolean
  /** The code of a partner whose own page lists it. */
  partner?: string
}

/** `specialists` are the user ids of those who offer it. */
type Row = [en: string, ro: string, specialists: number[], extras?: Extras]

const brasenta = { partner: 'brasenta' }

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
    ['Always tired', 'Mereu fără energie', [2005, 2012, 2020], brasenta],
    ['Dermatology', 'Dermatologie', [2005], { uuid: 'fqiRRQ9P7Jy7EvMr2uzzYe' }],
    ['Endocrinology', 'Endocrinologie', [2005, 2012], { uuid: 'du6qgboEjDffWiReFpvpqw' }],
    ['Psychiatry', 'Psihiatrie', [2001, 2022], { uuid: 'fPXS38n7m5CbT1vh7rGzbC' }],
    ['Women’s health', 'Sănătatea femeii', [2005, 2019], { uuid: 'incigkBMnV8HAqRcW1kvbR' }],
    ['Diabetes and nutrition', 'Diabet și nutriție', [2005, 2012, 2020], { uuid: '5imTmmjkTRDnazm4fUTCRi' }],
  ],
  'mental-health': [
    [
      'Someone to talk to',
      'Cineva cu care să vorbiți',
      [2001, 2002, 2003, 2004, 2006, 2008, 2010, 2014, 2015, 2016, 2017, 2018, 2022, 2023],
      brasenta,
    ],
    ['Living with anxiety', 'Viața cu anxietate', [2002, 2004, 2008, 2015], brasenta],
    ['When nothing brings joy', 'Când nimic nu mai bucură', [2001, 2002, 2008, 2010, 2018, 2023]],
    ['Sleeping through the night', 'Somn odihnitor', [2001, 2007, 2011], brasenta],
    ['After a loss', 'După o pierdere', [2010]],
    ['Depression', 'Depresie', [2001, 2002, 2010, 2018, 2023], { uuid: '34U3TcJpuiuhT6AowftUvS' }],
    ['Stress', 'Stres', [2002, 2004, 2007, 2018], { uuid: '6e924E3uignKV61Pc2xrRj' }],
    ['Anxiety', 'Anxietate', [2002, 2004, 2008, 2015], { uuid: 'cLTecz7VZbFyqXcfFZgAFQ' }],
    ['Burnout', 'Burnout', [2002, 2004, 2015], { uuid: '7REaDxJW2wtytnx7Se2ENh' }],
    ['Panic attacks', 'Atacuri de panică', [2001, 2002, 2015], { uuid: '41mb9Sq3f8nnT9bL7yDunV' }],
  ],
  'health-at-work': [
    ['Calm at work', 'Calm la muncă', [2002, 2004, 2018], brasenta],
    ['The next step in your career', 'Următorul pas în carieră', [3001, 2016, 2021], brasenta],
    ['Leading a team for the first time', 'Prima dată la conducerea unei echipe', [], brasenta],
  ],
  'financial-health': [
    ['A budget that holds', 'Un buget care rezistă', [2009], brasenta],
    ['Getting out of debt', 'Ieșirea din datorii', [2009], { isUnlinked: true }],
  ],
  'health-on-your-plate': [
    ['Eating without a diet', 'Hrană fără dietă', [2012, 2020], brasenta],
    ['Eating when stressed', 'Mâncatul pe fond de stres', [2002, 2012, 2020]],
  ],
  'family-health': [
    ['Talking as a couple again', 'Din nou în dialog, în cuplu', [2003, 2017], brasenta],
    ['Raising a teenager', 'Părinte de adolescent', [2006, 2014], brasenta],
  ],
  'health-at-home': [
    ['Ten quiet minutes a day', 'Zece minute de liniște pe zi', [2007, 2019]],
    ['Online yoga classes', 'Cursuri yoga online', [2019]],
  ],
  'winter-days': [['The winter blues', 'Tristețea de iarnă', [2008, 2018]]],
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
