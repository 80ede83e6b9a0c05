import { markRaw } from 'vue'
import english from 'virtual:texts/en'
import { fillAddresses } from './addresses'
import { supportedLocales, type Locale } from './locales'
import type { MessageTree } from './mergeCatalogs'

/** English comes with the app: it stands in for whatever another language lacks. */
const files = {
  ro: () => import('virtual:texts/ro'),
  fr: () => import('virtual:texts/fr'),
  es: () => import('virtual:texts/es'),
  bg: () => import('virtual:texts/bg'),
  hr: () => import('virtual:texts/hr'),
  el: () => import('virtual:texts/el'),
  de: () => import('virtual:texts/de'),
  pl: () => import('virtual:texts/pl'),
  uk: () => import('virtual:texts/uk'),
}

const read = (text: string, locale: Locale): MessageTree => JSON.parse(fillAddresses(text, locale))

const notLoaded = Object.fromEntries(supportedLocales.map((locale) => [locale, {}]))

/** Each language's texts. All but the English ones are there once `loadTexts` has fetched them. */
export const texts: Record<string, MessageTree> = markRaw({ ...notLoaded, en: read(english, 'en') })

/** Where a language can't be fetched, the app speaks English. */
export async function loadTexts(locales: readonly Locale[] = supportedLocales): Promise<void> {
  const load = async (locale: Locale) => {
    if (locale !== 'en') texts[locale] = read((await files[locale]()).default, locale)
  }
  await Promise.all(locales.map(load)).catch(console.error)
}
