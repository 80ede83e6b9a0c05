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

/**
 * The texts of each language as JSON, once they are loaded. English is there from the start, because it replaces texts
 * that other languages lack: at first the login form's texts, later all of them.
 */
const fetched = shallowReactive<Partial<Record<Locale, string>>>({ en: loginTexts })

export function setEnglishTexts(text: string): void {
  fetched.en = text
}

export const hasTexts = (locale: Locale) => fetched[locale] !== undefined

/**
 * The texts of each language, parsed when they are first read. Until a language is loaded, it only has the translated
 * words of the pages' paths, so that links work. The texts on the screen update when it arrives.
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

/**
 * Loads the texts of the given languages, or of all. A language that fails to load is shown in English, and is loaded
 * again when the device is back online.
 */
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
