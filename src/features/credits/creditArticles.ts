import { numberedArticle } from '@/i18n/addresses'

const numbers = {
  credits: { prov: { ro: 36438245, en: 36471072 }, cust: { ro: 35717397, en: 35815651 } },
  cashOut: { prov: { ro: 35946760, en: 36438167 }, cust: { ro: 36471000, en: 35422548 } },
}

/** The URL of a help article in the language of the user's account, which may differ from the app's language. */
export const creditArticle = (topic: keyof typeof numbers, isSpecialist: boolean, accountLanguage = '') =>
  numberedArticle(
    numbers[topic][isSpecialist ? 'prov' : 'cust'][accountLanguage.toUpperCase() === 'RO' ? 'ro' : 'en'],
  )
