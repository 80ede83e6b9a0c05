/*
 * Turns compact rows, grouped by category, into the flat list of products that the routes search,
 * filter and translate. Each key of the rows must be the English slug of an existing category,
 * because the product reply looks the category up and relies on finding it. Ids are counted
 * through all groups in the order written: "physical-health" takes 1 to 9, so "Someone to talk to"
 * is 10. A row inserted in the middle therefore changes the ids of all later products, and with
 * them their picture addresses. New rows at the very end leave the existing ids alone.
 */
import { slugify } from '@/core/formats/text'
import type { LocaleText } from '../server/localeText'

/**
 * Optional fields that are spread over a product last, so they win over computed ones of the same
 * name. That is how a fixed uuid replaces the slug of the English title, while the product's slugs
 * still come from its titles. A row without extras adds nothing and keeps the slug as its uuid.
 * The tag route accepts the slug of the tag in either language. An unlinked product stays in the
 * lists and can still be found by its uuid; its reply merely lacks parentUuid.
 */
interface Extras {
  /** The app asks clients about their symptoms, and then recommends a product with the tag that fits the answers. */
  tag?: LocaleText
  /** The website's home page links to some products by these fixed ids. Other products use their English slug. */
  uuid?: string
  /** If true, the product's page has no button "Book now". */
  isUnlinked?: boolean
}

/** `about` is the symbol in the product's picture, such as "bolt". `specialists` are the ids of those who offer it. */
type Row = [en: string, ro: string, about: string, specialists: number[], extras?: Extras]

/** The products of each category, by the category's English slug. */
const rows: Record<string, Row[]> = {
  'physical-health': [
    [
      'Headaches that come back',
      'Dureri de cap care revin',
      'bolt',
      [2001, 2011],
      { tag: { en: 'Headaches', ro: 'Dureri de cap' } },
    ],
    [
      'A doctor who listens',
      'Un medic care ascultă',
      'talk',
      [2001, 2005, 2022],
      { tag: { en: 'Other', ro: 'Altele' } },
    ],
    ['A back that hurts', 'Dureri de spate', 'back', [2013, 2019]],
    ['Always tired', 'Mereu fără energie', 'battery', [2005, 2012, 2020]],
    ['Dermatology', 'Dermatologie', 'lens', [2005], { uuid: 'fqiRRQ9P7Jy7EvMr2uzzYe' }],
    ['Endocrinology', 'Endocrinologie', 'thyroid', [2005, 2012], { uuid: 'du6qgboEjDffWiReFpvpqw' }],
    ['Psychiatry', 'Psihiatrie', 'tangle', [2001, 2022], { uuid: 'fPXS38n7m5CbT1vh7rGzbC' }],
    ['Women’s health', 'Sănătatea femeii', 'venus', [2005, 2019], { uuid: 'incigkBMnV8HAqRcW1kvbR' }],
    [
      'Diabetes and diet',
      'Diabet și nutriție',
      'apple',
      [2005, 2012, 2020],
      { uuid: '5imTmmjkTRDnazm4fUTCRi' },
    ],
  ],
  'mental-health': [
    [
      'Someone to talk to',
      'Cineva cu care să vorbiți',
      'mug',
      [2001, 2002, 2003, 2004, 2006, 2008, 2010, 2014, 2015, 2016, 2017, 2018, 2022, 2023],
    ],
    ['Living with anxiety', 'Viața cu anxietate', 'leaf', [2002, 2004, 2008, 2015]],
    ['When nothing brings joy', 'Când nimic nu mai bucură', 'overcast', [2001, 2002, 2008, 2010, 2018, 2023]],
    ['Sleeping through the night', 'Somn odihnitor', 'moon', [2001, 2007, 2011]],
    ['After a loss', 'După o pierdere', 'candle', [2010]],
    ['Depression', 'Depresie', 'rain', [2001, 2002, 2010, 2018, 2023], { uuid: '34U3TcJpuiuhT6AowftUvS' }],
    ['Stress', 'Stres', 'clock', [2002, 2004, 2007, 2018], { uuid: '6e924E3uignKV61Pc2xrRj' }],
    ['Anxiety', 'Anxietate', 'tangle', [2002, 2004, 2008, 2015], { uuid: 'cLTecz7VZbFyqXcfFZgAFQ' }],
    ['Burnout', 'Burnout', 'battery', [2002, 2004, 2015], { uuid: '7REaDxJW2wtytnx7Se2ENh' }],
    ['Panic attacks', 'Atacuri de panică', 'pulse', [2001, 2002, 2015], { uuid: '41mb9Sq3f8nnT9bL7yDunV' }],
  ],
  'health-at-work': [
    ['Calm at work', 'Calm la muncă', 'leaf', [2002, 2004, 2018]],
    ['The next step in your career', 'Următorul pas în carieră', 'steps', [3001, 2016, 2021]],
    ['Leading a team for the first time', 'Prima dată la conducerea unei echipe', 'team', []],
  ],
  'financial-health': [
    ['A budget that holds', 'Un buget care rezistă', 'calendar', [2009]],
    ['Getting out of debt', 'Ieșirea din datorii', 'tag', [2009], { isUnlinked: true }],
  ],
  'health-on-your-plate': [
    ['Eating without a diet', 'Hrană fără dietă', 'heart', [2012, 2020]],
    ['Eating when stressed', 'Mâncatul pe fond de stres', 'clock', [2002, 2012, 2020]],
  ],
  'family-health': [
    ['Talking as a couple again', 'Din nou în dialog, în cuplu', 'talk', [2003, 2017]],
    ['Raising a teenager', 'Părinte de adolescent', 'headphones', [2006, 2014]],
  ],
  'health-at-home': [
    ['Ten quiet minutes a day', 'Zece minute de liniște pe zi', 'clock', [2007, 2019]],
    ['Online yoga classes', 'Cursuri yoga online', 'leaf', [2019]],
  ],
  'winter-days': [['The winter blues', 'Tristețea de iarnă', 'overcast', [2008, 2018]]],

  // Categories that only one partner has
  'nights-on-call': [
    ['Sleep after a night shift', 'Somn după tura de noapte', 'clock', [2001, 2007, 2019]],
    ['Switching off after an alert', 'Liniște după o alertă', 'bell', [2002, 2004, 2018]],
  ],
  'back-at-work': [['After parental leave', 'După concediul de creștere a copilului', 'team', [2006, 2016]]],
  'calm-days-bundle': [
    ['Fewer worries', 'Mai puține griji', 'tangle', [2002, 2008, 2018]],
    ['A pause in the working day', 'O pauză în ziua de lucru', 'mug', [2007, 2019]],
  ],
  'good-nights-bundle': [
    ['An evening without screens', 'O seară fără ecrane', 'book', [2007, 2016]],
    ['When sleep won’t come', 'Când somnul nu vine', 'clock', [2001, 2022]],
  ],
  'strong-together-bundle': [
    ['Arguing fairly', 'Certuri fără răni', 'talk', [2017]],
    ['Parents as a team', 'Părinți în echipă', 'team', [2006, 2014]],
  ],
  'medarova-specialities': [
    ['Psychiatric consultation', 'Consultație psihiatrică', 'tangle', [2001, 2022]],
    ['Neurology', 'Neurologie', 'bolt', [2001, 2011]],
    ['Internal medicine', 'Medicină internă', 'pill', [2005, 2022]],
    ['Nutrition and diabetes', 'Nutriție și diabet', 'apple', [2012, 2020]],
    ['Physiotherapy', 'Fizioterapie', 'back', [2013, 2019]],
    ['Clinical psychology', 'Psihologie clinică', 'talk', [2002, 2015, 2018]],
    ['Child and family psychology', 'Psihologia copilului și a familiei', 'team', [2006, 2014]],
  ],
  'salvenor-fields': [
    ['After a stay in hospital', 'După spitalizare', 'check', [2002, 2010]],
    ['Living with a long illness', 'Viața cu o boală de durată', 'calendar', [2008, 2018, 2022]],
    ['Movement without fear', 'Mișcare fără teamă', 'dumbbell', [2013, 2019]],
    ['Talks for relatives', 'Discuții pentru aparținători', 'talk', [2006, 2017]],
  ],
  'dasolin-results': [
    ['Blood tests', 'Analize de sânge', 'drop', [2001, 2005]],
    ['Hormones and thyroid', 'Hormoni și tiroidă', 'thyroid', [2001, 2022]],
    ['Vitamins and minerals', 'Vitamine și minerale', 'pill', [2001, 2012]],
  ],
  'dasolin-consult': [
    ['Cholesterol and heart', 'Colesterol și inimă', 'pulse', [2001, 2005]],
    ['Iron and tiredness', 'Fier și oboseală', 'battery', [2001, 2020]],
    ['Sugar in the blood', 'Glicemie', 'drop', [2001, 2012]],
  ],
}

/** All products of the help store. Each is a topic to talk about with a specialist, such as "Depression". */
export const products = Object.entries(rows)
  .flatMap(([category, some]) => some.map((row) => ({ category, row })))
  .map(({ category, row: [en, ro, about, specialists, extras] }, place) => ({
    id: place + 1,
    uuid: slugify(en),
    slug: slugify(en),
    title: { en, ro },
    category,
    about,
    specialists,
    slugs: { en: slugify(en), ro: slugify(ro) },
    ...extras,
  }))

/**
 * Derived from the list, so a field added to the mapping or to Extras reaches the routes without a
 * second declaration. Because the extras are optional, tag and isUnlinked may be undefined here
 * and need a check before use. The uuid is still a plain string, since the computed slug remains
 * wherever no fixed id replaces it. Both titles and both slugs are kept, and the language is
 * chosen only when a reply is built.
 */
export type Product = (typeof products)[number]

/**
 * Returns uuids, not the numeric ids that the filtered route and the pictures use. They are fixed
 * ids for some products and slugs for the rest: specialist 2023 gets the slugs of "Someone to talk
 * to" and "When nothing brings joy", then the fixed id of "Depression". The order is that of the
 * product list. Products of all partners count too, so specialist 2013 also gets those from
 * Medarova's and Salvenor's categories. Somebody whom no row names gets an empty list.
 */
export const productIdsOf = (specialistId: number) =>
  products.filter(({ specialists }) => specialists.includes(specialistId)).map(({ uuid }) => uuid)
