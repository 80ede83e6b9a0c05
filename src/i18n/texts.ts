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

/** English stands in for whatever another language lacks. The login form's comes with it, all of it with the app. */
const fetched = shallowReactive<Partial<Record<Locale, string>>>({ en: loginTexts })

export function completeEnglish(text: string): void {
  fetched.en = text
}

export const hasTexts = (locale: Locale) => fetched[locale] !== undefined

/**
 * Each language's texts, parsed the first time that they are read. One that hasn't arrived has the words of its
 * addresses alone, so that no path depends on the network; what shows is drawn again when it comes.
 */
export const texts: Record<string, MessageTree> = markRaw({})
export const localeOf = new WeakMap<object, Locale>()

for (const locale of supportedLocales) {
  const tree = computed((): MessageTree => {
    const text = fetched[locale]
    const tree: MessageTree = text ? JSON.parse(text) : routeWords[locale]
    localeOf.set(tree, locale)
    return tree
  })
  Object.defineProperty(texts, locale, { enumerable: true, get: () => tree.value })
}

/** Fetches languages, by default all. One that can't be fetched speaks English until the connection is back. */
export async function loadTexts(locales: readonly string[] = supportedLocales): Promise<void> {
  await Promise.all(locales.filter(isSupported).map(load))
}

async function load(locale: Locale): Promise<void> {
  try {
    if (locale !== 'en') fetched[locale] ??= (await files[locale]()).default
  } catch (error) {
    console.error(error)
    globalThis.addEventListener?.('online', () => void load(locale), { once: true })
  }
}
