import { markRaw } from 'vue'
import english from 'virtual:texts/en'
import { fillAddresses } from './addresses'
import { supportedLocales, type Locale } from './locales'
import type { MessageTree } from './mergeCatalogs'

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

/** English comes with the app: it stands in for whatever another language lacks. */
const fetched: Partial<Record<Locale, string>> = { en: english }

/** Each language's texts, parsed the first time that they are read. */
export const texts: Record<string, MessageTree> = markRaw({})

for (const locale of supportedLocales) {
  Object.defineProperty(texts, locale, {
    enumerable: true,
    configurable: true,
    get() {
      const text = fetched[locale]
      if (!text) return {}
      const value: MessageTree = JSON.parse(fillAddresses(text, locale))
      Object.defineProperty(texts, locale, { value })
      return value
    },
  })
}

/**
 * Fetches languages. The login form waits for its own alone; all else begins once every language is here, and reads
 * any of them without waiting. One that can't be fetched speaks English.
 */
export async function loadTexts(locales: readonly Locale[] = supportedLocales): Promise<void> {
  const load = async (locale: Locale) => {
    if (locale !== 'en') fetched[locale] ??= (await files[locale]()).default
  }
  await Promise.all(locales.map((locale) => load(locale).catch(console.error)))
}
