import { markRaw } from 'vue'
import { createI18n } from 'vue-i18n'
import localeTexts from 'virtual:locale-texts'
import { isWebsite } from '@/core/build'
import { config } from '@/core/config'
import { reportMessage } from '@/core/errorMonitoring'
import { loadPage } from '@/core/navigation'
import { pagePath } from '@/core/page'
import { getI18n, type Translator } from '@/core/sharedInstances'
import { getSessionStorage } from '@/core/storage'
import { loadLocaleFonts, loadUiLanguagePack } from '@/design-system/locales'
import { fillAddresses } from './addresses'
import { fallbackLocale, isSupported, supportedLocales, type Locale } from './locales'
import type { MessageTree } from './mergeCatalogs'

export { supportedLocales, type Locale } from './locales'

/** All ten trees can be read at any moment; each is parsed the first time that it is. */
function messageTrees(): Record<string, MessageTree> {
  const trees: Record<string, MessageTree> = {}
  for (const locale of supportedLocales) {
    Object.defineProperty(trees, locale, {
      enumerable: true,
      configurable: true,
      get() {
        const tree = JSON.parse(fillAddresses(localeTexts[locale], locale)) as MessageTree
        Object.defineProperty(trees, locale, { value: tree, enumerable: true })
        return tree
      },
    })
  }
  return markRaw(trees)
}

const reported = new Set<string>()

/** Gives the text to show in place of a missing one, and reports each missing text once. */
export function reportMissingTranslation(locale: string, key: string): string {
  if (locale === 'none') return ' '
  const message = `Translation not found for locale ${locale} and key ${key}`
  if (!reported.has(message)) {
    reported.add(message)
    reportMessage(message, 'warning')
  }
  return ''
}

/** The path's own locale, else the language that the signed-in user had last, else English. */
export function startLocale(path = pagePath()): Locale {
  const fromPath = path.split('/')[1]
  if (isSupported(fromPath)) return fromPath
  const stored = getSessionStorage().getItem('userLang')
  return isSupported(stored) ? stored : fallbackLocale
}

/**
 * Creates the translator. Its locale's language pack, font and the page's `lang` are set by `applyLocale`,
 * which the start-up calls once the control kit is installed.
 */
export function createAppI18n() {
  const i18n = createI18n({
    legacy: false,
    globalInjection: true,
    locale: startLocale(),
    fallbackLocale,
    messages: messageTrees(),
    missing: reportMissingTranslation,
    missingWarn: false,
    fallbackWarn: false,
    warnHtmlMessage: false,
  })
  return { i18n, setI18nLanguage }
}

/** Tells the page and the control kit which language the app speaks. */
export function applyLocale(locale: string): void {
  document.documentElement.lang = locale
  void loadLocaleFonts(locale)
  void loadUiLanguagePack(locale)
}

/**
 * Switches the language: in place in the app; on the website, unless `noRedirect`, by loading the page's
 * counterpart, whose path without the locale is `targetPath`.
 */
export function setI18nLanguage(
  lang: string,
  noRedirect?: boolean,
  targetPath?: string,
  translator: Translator = getI18n(),
): void {
  const code = lang.slice(0, 2)
  if (isWebsite && !noRedirect) {
    loadPage(counterpart(code, targetPath))
  } else if (isSupported(code) && code !== translator.locale.value) {
    translator.locale.value = code
    applyLocale(code)
  }
}

function counterpart(code: string, targetPath?: string): string {
  const prefix = `/${isSupported(code) ? code : fallbackLocale}`
  if (targetPath && targetPath !== `${config.WEBSITE_BASE_PATH}/${code}`) return prefix + targetPath
  const path = pagePath()
  // An article has no counterpart in the other languages: its blog's start page has.
  return path.includes('/blog/') ? `${prefix}/blog` : path.replace(/^\/[^/]*/, prefix)
}
