import type { LocaleText } from '../server/localeText'

export interface Product {
  id: number
  slug: string
  category: string
  title: LocaleText
  /** In either language; an address holds its slug. */
  tags: LocaleText[]
  /** Of its drawn picture: the ground, and the shape on it. */
  colours: [string, string]
  /** User ids of those who offer it. */
  specialists: number[]
}

/** A few topics of the help store. */
export const products: Product[] = [
  {
    id: 1,
    slug: 'headaches-that-come-back',
    category: 'physical-health',
    title: { en: 'Headaches that come back', ro: 'Dureri de cap care revin' },
    tags: [{ en: 'Headaches', ro: 'Dureri de cap' }],
    colours: ['#dfe8f7', '#5b6cc9'],
    specialists: [2001, 2011],
  },
  {
    id: 2,
    slug: 'a-doctor-who-listens',
    category: 'physical-health',
    title: { en: 'A doctor who listens', ro: 'Un medic care ascultă' },
    tags: [{ en: 'Other', ro: 'Altele' }],
    colours: ['#e3f2ea', '#3c8f73'],
    specialists: [2001, 2005, 2022],
  },
]
