import { computed, markRaw, shallowReactive } from 'vue'
import loginTexts from 'virtual:login-texts'
import routeWords from 'virtual:route-words'
import { isSupported, supportedLocales, type Locale } from './locales'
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

/** The loaded texts of each language, as JSON. At first, these are only the English texts of the login form. */
const fetched = shallowReactive<Partial<Record<Locale, string>>>({ en: loginTexts })

export function setEnglishTexts(text: string): void {
  fetched.en = text
}

export const hasTexts = (locale: Locale) => fetched[locale] !== undefined

/** The texts by language, such as `texts.de`. The loop below adds a getter for each language. */
export const texts: Record<string, MessageTree> = markRaw({})
export const localeOf = new WeakMap<object, Locale>()

for (const locale of supportedLocales) {
  const tree = computed((): MessageTree => {
    const text = fetched[locale]
    // Until the language has loaded, it only contains the words that links need for their URLs.
    const tree: MessageTree = text ? JSON.parse(text) : routeWords[locale]
    localeOf.set(tree, locale)
    return tree
  })
  Object.defineProperty(texts, locale, { enumerable: true, get: () => tree.value })
}

/**
 * Loads the texts of the given languages, by default of all. If a language fails to load, the app shows English texts
 * and tries again every three seconds. After ten attempts, it waits until the device is back online.
 */
export async function loadTexts(locales: readonly string[] = supportedLocales): Promise<void> {
  await Promise.all(locales.filter(isSupported).map(load))
}

async function load(locale: Locale, attempt = 1): Promise<void> {
  try {
    if (locale !== 'en') fetched[locale] ??= (await files[locale]()).default
  } catch (error) {
    console.error(error)
    if (attempt < 10) setTimeout(() => void load(locale, attempt + 1), 3000)
    else globalThis.addEventListener?.('online', () => void load(locale), { once: true })
  }
}
