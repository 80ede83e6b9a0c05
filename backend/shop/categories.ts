/*
 * Holds Orvia's own help store categories as fixed data in English and Romanian. partnerStores.ts
 * puts them ahead of the partners' categories, and the routes then find them by slug, translate
 * them and draw their pictures. The English slug ties the data together: the product rows and the
 * partners' choices refer to it, so a slug changed here must change there as well.
 */
import type { LocaleText } from '../server/localeText'
import type { Drawing } from './pictures'

export interface Category {
  /**
   * Goes out unchanged in the reply for a category. The help store's routes find categories by
   * slug, not by this code.
   */
  code: string
  /** The English slug also identifies the category within the back end. */
  slug: LocaleText
  title: LocaleText
  /**
   * Without it the reply has neither content nor a meta description, as for "Health at home".
   */
  text?: LocaleText
  /** The category's picture. The pictures of its products show the same scene, each with its own symbol. */
  drawing: Drawing
  /** No list shows the category. It can be opened only by its URL. */
  isHidden?: boolean
  /** The partner's code, if the category exists only on that partner's site. */
  partner?: string
}

/**
 * Sites list their categories in this order. The position also goes into the number that a picture
 * is drawn from: "Health at work" is at index 1, so its own picture gets number 1 + 0 = 1. A
 * category inserted further up shifts that number for all later ones, the partners' included.
 * Slugs must not repeat in either language, because a lookup stops at the first match.
 */
export const categories: Category[] = [
  {
    code: 'PSIH_HEALTH',
    slug: { en: 'mental-health', ro: 'psihologie' },
    title: { en: 'Mental health', ro: 'Sănătate mintală' },
    text: {
      en: 'For worry, low moods, restless nights, and whatever else weighs on you.',
      ro: 'Pentru griji, tristețe, nopți nedormite și orice altceva vă apasă.',
    },
    drawing: { place: 'talk', about: 'heart', ground: '#e8ecfb' },
  },
  {
    code: 'JOB_HEALTH',
    slug: { en: 'health-at-work', ro: 'coaching' },
    title: { en: 'Health at work', ro: 'Sănătate la muncă' },
    text: { en: 'Do your work without losing yourself in it.', ro: 'Munciți fără să uitați de dvs.' },
    drawing: { place: 'desk', about: 'star', ground: '#fdf1dc' },
  },
  {
    code: 'PHY_HEALTH',
    slug: { en: 'physical-health', ro: 'medicina' },
    title: { en: 'Physical health', ro: 'Sănătate fizică' },
    text: {
      en: 'Talk to a doctor about what your body is telling you.',
      ro: 'Vorbiți cu un medic despre ce vă spune corpul.',
    },
    drawing: { place: 'surgery', about: 'pulse', ground: '#e3f2ea' },
  },
  {
    code: 'FIN_HEALTH',
    slug: { en: 'financial-health', ro: 'consiliere-financiara' },
    title: { en: 'Financial health', ro: 'Sănătate financiară' },
    text: {
      en: 'A clear view of your money, and a plan that you can keep.',
      ro: 'O imagine clară a banilor și un plan pe care îl puteți urma.',
    },
    drawing: { place: 'savings', about: 'piggy', ground: '#f3ecfd' },
  },
  {
    code: 'HEALTH_IN_PLATE',
    slug: { en: 'health-on-your-plate', ro: 'nutritie' },
    title: { en: 'Health on your plate', ro: 'Sănătate în farfurie' },
    text: {
      en: 'Eat in a way that does you good, without strict rules.',
      ro: 'Mâncați așa cum vă face bine, fără reguli stricte.',
    },
    drawing: { place: 'kitchen', about: 'apple', ground: '#eef6dd' },
  },
  {
    code: 'FAM_HEALTH',
    slug: { en: 'family-health', ro: 'parenting' },
    title: { en: 'Family health', ro: 'Sănătatea familiei' },
    text: {
      en: 'For couples, parents and children who want to understand each other.',
      ro: 'Pentru cupluri, părinți și copii care vor să se înțeleagă.',
    },
    drawing: { place: 'family', about: 'heart', ground: '#fde9f1' },
  },
  {
    code: 'HOME_HEALTH',
    slug: { en: 'health-at-home', ro: 'fitness-meditatie-yoga' },
    title: { en: 'Health at home', ro: 'Sănătate acasă' },
    drawing: { place: 'mat', about: 'heart', ground: '#d8f3f7' },
  },
  {
    code: 'SEASONAL',
    slug: { en: 'winter-days', ro: 'zile-de-iarna' },
    title: { en: 'Winter days', ro: 'Zile de iarnă' },
    text: { en: 'For the months with little light.', ro: 'Pentru lunile cu puțină lumină.' },
    drawing: { place: 'alone', about: 'snowflake', ground: '#e0f3f7' },
    isHidden: true,
  },
]
