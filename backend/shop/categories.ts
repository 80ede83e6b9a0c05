import type { LocaleText } from '../server/localeText'
import type { Drawing } from './pictures'

export interface Category {
  code: string
  /** The English one also stands for the category here. */
  slug: LocaleText
  title: LocaleText
  text?: LocaleText
  /** Its products have it too. */
  drawing?: Drawing
  /** It opens by its address alone. */
  isHidden?: boolean
  /** The code of the only partner that has it. */
  partner?: string
}

export const categories: Category[] = [
  {
    code: 'PSIH_HEALTH',
    slug: { en: 'mental-health', ro: 'psihologie' },
    title: { en: 'Mental health', ro: 'Sănătate mintală' },
    text: {
      en: 'For worry, low moods, restless nights, and whatever else weighs on you.',
      ro: 'Pentru griji, tristețe, nopți nedormite și orice altceva vă apasă.',
    },
    drawing: { shape: 'sun', ground: '#e8ecfb', ink: '#5b6cc9' },
  },
  {
    code: 'JOB_HEALTH',
    slug: { en: 'health-at-work', ro: 'coaching' },
    title: { en: 'Health at work', ro: 'Sănătate la muncă' },
    text: { en: 'Do your work without losing yourself in it.', ro: 'Munciți fără să vă pierdeți pe dvs.' },
    drawing: { shape: 'steps', ground: '#fdf1dc', ink: '#d08a1f' },
  },
  {
    code: 'PHY_HEALTH',
    slug: { en: 'physical-health', ro: 'medicina' },
    title: { en: 'Physical health', ro: 'Sănătate fizică' },
    text: {
      en: 'Talk to a doctor about what your body is telling you.',
      ro: 'Vorbiți cu un medic despre ce vă spune corpul.',
    },
    drawing: { shape: 'cross', ground: '#e3f2ea', ink: '#3c8f73' },
  },
  {
    code: 'FIN_HEALTH',
    slug: { en: 'financial-health', ro: 'consiliere-financiara' },
    title: { en: 'Financial health', ro: 'Sănătate financiară' },
    text: {
      en: 'A clear view of your money, and a plan that you can keep.',
      ro: 'O imagine clară a banilor și un plan pe care îl puteți urma.',
    },
    drawing: { shape: 'coins', ground: '#f3ecfd', ink: '#6941c6' },
  },
  {
    code: 'HEALTH_IN_PLATE',
    slug: { en: 'health-on-your-plate', ro: 'nutritie' },
    title: { en: 'Health on your plate', ro: 'Sănătate în farfurie' },
    text: {
      en: 'Eat in a way that does you good, without strict rules.',
      ro: 'Mâncați așa cum vă face bine, fără reguli stricte.',
    },
    drawing: { shape: 'leaf', ground: '#eef6dd', ink: '#6b9a2a' },
  },
  {
    code: 'FAM_HEALTH',
    slug: { en: 'family-health', ro: 'parenting' },
    title: { en: 'Family health', ro: 'Sănătatea familiei' },
    text: {
      en: 'For couples, parents and children who want to understand each other.',
      ro: 'Pentru cupluri, părinți și copii care vor să se înțeleagă.',
    },
    drawing: { shape: 'heart', ground: '#fde9f1', ink: '#b83b70' },
  },
  {
    code: 'HOME_HEALTH',
    slug: { en: 'health-at-home', ro: 'fitness-meditatie-yoga' },
    title: { en: 'Health at home', ro: 'Sănătate acasă' },
  },
  {
    code: 'SEASONAL',
    slug: { en: 'winter-days', ro: 'zile-de-iarna' },
    title: { en: 'Winter days', ro: 'Zile de iarnă' },
    text: { en: 'For the months with little light.', ro: 'Pentru lunile cu puțină lumină.' },
    drawing: { shape: 'sun', ground: '#e0f3f7', ink: '#0b6e99' },
    isHidden: true,
  },
]
