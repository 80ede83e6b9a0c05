/*
 * Decides which categories each site of the help store has. A partner's store combines the
 * categories that carry its code with those of Orvia's that are listed for it by English slug. The
 * routes use categoriesOf for a site's list of categories, isInStoreOf to filter its products, and
 * allCategories to find a category by slug on whichever site it appears. Partner codes are
 * compared exactly, so "dasolin", "dasolincompany" and "dasolinbg" are three separate stores.
 */
import { categories, type Category } from './categories'

/** Categories that exist only on one partner's site. */
const partnerCategories: Category[] = [
  {
    partner: 'norvela',
    code: 'NORVELA_NIGHTS',
    slug: { en: 'nights-on-call', ro: 'nopti-de-garda' },
    title: { en: 'Nights on call', ro: 'Nopți de gardă' },
    text: {
      en: 'For those who keep Norvela running while others sleep.',
      ro: 'Pentru cei care țin Norvela în mișcare cât timp alții dorm.',
    },
    drawing: { place: 'alone', about: 'moon', ground: '#e6e9f5' },
  },
  {
    partner: 'norvela',
    code: 'NORVELA_BACK',
    slug: { en: 'back-at-work', ro: 'inapoi-la-munca' },
    title: { en: 'Back at work', ro: 'Înapoi la muncă' },
    drawing: { place: 'desk', about: 'heart', ground: '#fdf1dc' },
    isHidden: true,
  },
  {
    partner: 'blackfriday',
    code: 'BF_CALM',
    slug: { en: 'calm-days-bundle', ro: 'pachet-zile-calme' },
    title: { en: 'Calm days', ro: 'Zile calme' },
    text: { en: 'Three meetings for quieter days.', ro: 'Trei întâlniri pentru zile mai liniștite.' },
    drawing: { place: 'outside', about: 'heart', ground: '#eef6dd' },
  },
  {
    partner: 'blackfriday',
    code: 'BF_NIGHTS',
    slug: { en: 'good-nights-bundle', ro: 'pachet-nopti-bune' },
    title: { en: 'Good nights', ro: 'Nopți bune' },
    text: { en: 'Four meetings for better sleep.', ro: 'Patru întâlniri pentru un somn mai bun.' },
    drawing: { place: 'alone', about: 'moon', ground: '#e8ecfb' },
  },
  {
    partner: 'blackfriday',
    code: 'BF_TOGETHER',
    slug: { en: 'strong-together-bundle', ro: 'pachet-puternici-impreuna' },
    title: { en: 'Strong together', ro: 'Puternici împreună' },
    text: { en: 'Five meetings for couples and parents.', ro: 'Cinci întâlniri pentru cupluri și părinți.' },
    drawing: { place: 'family', about: 'heart', ground: '#fde9f1' },
  },
  {
    partner: 'medarova',
    code: 'MEDAROVA',
    slug: { en: 'medarova-specialities', ro: 'specialitati-medarova' },
    title: { en: 'Specialities', ro: 'Specialități' },
    drawing: { place: 'surgery', about: 'pulse', ground: '#e0eef7' },
  },
  {
    partner: 'salvenor',
    code: 'SALVENOR',
    slug: { en: 'salvenor-fields', ro: 'domenii-salvenor' },
    title: { en: 'Fields', ro: 'Domenii' },
    drawing: { place: 'talk', about: 'heart', ground: '#e0f2ef' },
  },
  {
    partner: 'dasolin',
    code: 'DASOLIN',
    slug: { en: 'dasolin-results', ro: 'rezultate-dasolin' },
    title: { en: 'Your results', ro: 'Rezultatele dvs.' },
    drawing: { place: 'surgery', about: 'drop', ground: '#e0f2ef' },
  },
  {
    partner: 'dasolinbg',
    code: 'DASOLIN_BG',
    slug: { en: 'dasolin-consult', ro: 'dasolin-consult' },
    title: { en: 'Your results', ro: 'Rezultatele dvs.' },
    drawing: { place: 'surgery', about: 'drop', ground: '#e0f2ef' },
  },
]

/**
 * The existing categories that each partner has picked, by partner code. The values must match an
 * English slug exactly, since one that matches nothing is dropped without an error. Their order
 * here has no effect, as storeOf keeps the order of allCategories. A partner's own categories need
 * no entry: "norvela" lists three here and ends up with five, because two more carry its code.
 */
const chosen: Record<string, string[]> = {
  norvela: ['mental-health', 'health-at-work', 'family-health'],
  kelvoris: ['mental-health', 'health-at-work', 'financial-health'],
  ostrevo: ['mental-health', 'physical-health', 'health-on-your-plate'],
  pradelis: ['mental-health', 'financial-health', 'family-health'],
  quillo: ['health-at-work', 'health-on-your-plate', 'health-at-home'],
  'elmora-care': ['mental-health', 'physical-health', 'family-health'],
  vistolan: ['health-at-work', 'physical-health', 'health-at-home'],
  dasolincompany: ['mental-health', 'health-at-work', 'health-on-your-plate'],
  brasenta: ['health-at-work', 'financial-health', 'health-on-your-plate', 'family-health', 'health-at-home'],
  corvane: ['health-on-your-plate', 'family-health', 'health-at-home'],
  serenova: ['health-at-work', 'health-on-your-plate', 'family-health'],
  veradom: ['family-health', 'health-at-home'],
}

/**
 * Orvia's categories must come first and keep their places, because the picture route adds a
 * category's index to the picture's number. With eight of them, "nights-on-call" has index 8.
 */
export const allCategories = [...categories, ...partnerCategories]

/**
 * Orvia's categories have no partner, so they get in only through the chosen slugs. A code without
 * an entry there gives undefined despite the declared type, hence the "?.". The result is then
 * empty unless a category carries the code.
 */
const storeOf = (code: string) =>
  allCategories.filter(({ partner, slug }) => partner === code || chosen[code]?.includes(slug.en))

/** The categories on a partner's site. If the partner hasn't chosen any, the site has all of Orvia's categories. */
export function categoriesOf(code: string): Category[] {
  // One category is enough to prevent the fallback: "medarova" has just its own "Specialities" and
  // none of Orvia's eight. Hidden categories stay in the list, and the reply marks them as not
  // visible.
  const own = storeOf(code)
  return own.length ? own : categories
}

/** Whether a site lists the products of this category. The code of our own site is "pemix". */
export const isInStoreOf = (code: string, category: string) =>
  (code === 'pemix' ? categories : storeOf(code)).some(({ slug }) => slug.en === category)

/** Requests for this partner's categories and products always fail, so that you can see how the site shows errors. */
export const silentPartner = 'tilmara'
