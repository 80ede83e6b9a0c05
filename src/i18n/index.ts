import { createI18n } from 'vue-i18n'
import { isWebsite } from '@/core/build'
import { config } from '@/core/config'
import { reportMessage } from '@/core/monitoring/errorMonitoring'
import { loadPage } from '@/core/navigation/navigation'
import { isPublicPage, pagePath } from '@/core/navigation/page'
import { getI18n, type Translator } from '@/core/sharedInstances'
import { getSessionStorage } from '@/core/storage'
import { loadLocaleFonts, loadUiLanguagePack } from '@/design-system/locales'
import { findMessage } from './findMessage'
import { fallbackLocale, isSupported, type Locale } from './locales'
import { hasTexts, loadTexts, texts } from './texts'

export { supportedLocales, type Locale } from './locales'
export { loadTexts }

const reported = new Set<string>()

/**
 * Gives the text to show in place of a missing one, and reports each missing text once. English is asked last, whatever
 * the app speaks: `spoken` is that language, and "none" misses nothing.
 */
export function reportMissingTranslation(locale: string, key: string, spoken = locale): string {
  if (spoken === 'none') return ' '
  // The browser reports what it misses on a page, whoever drew it.
  if (import.meta.env.SSR || (isSupported(locale) && !hasTexts(locale))) return ''
  const message = `Translation not found for locale ${locale} and key ${key}`
  if (!reported.has(message)) {
    reported.add(message)
    // The screen shows a mere gap, and most builds have nowhere to report to.
    console.warn(message)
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
    messages: texts,
    messageResolver: findMessage,
    missingWarn: false,
    fallbackWarn: false,
    warnHtmlMessage: false,
  })
  const { global } = i18n
  global.setMissingHandler((locale, key) => reportMissingTranslation(locale, key, global.locale.value))
  return { i18n, setI18nLanguage }
}

export type AppI18n = ReturnType<typeof createAppI18n>['i18n']

/** Tells the page and the control kit which language the app speaks. */
export function applyLocale(locale: string): void {
  document.documentElement.lang = locale
  loadLocaleFonts(locale).catch(console.error)
  void loadUiLanguagePack(locale)
}

/**
 * Switches the language: in place in the app and in the website's signed-in areas. A public page speaks the language of
 * its address, so there, unless `noRedirect`, its counterpart is loaded, whose path without the locale is `targetPath`.
 */
export function setI18nLanguage(
  lang: string,
  noRedirect?: boolean,
  targetPath?: string,
  translator: Translator = getI18n(),
): void {
  const code = lang.slice(0, 2)
  if (isWebsite && isPublicPage()) {
    if (!noRedirect) loadPage(counterpart(code, targetPath) + window.location.search)
  } else if (isSupported(code) && code !== translator.locale.value) {
    translator.locale.value = code
    void loadTexts([code])
    applyLocale(code)
  }
}

function counterpart(code: string, targetPath?: string): string {
  const prefix = `/${isSupported(code) ? code : fallbackLocale}`
  if (targetPath && targetPath !== `${config.WEBSITE_BASE_PATH}/${code}`)
    return prefix + targetPath.replace(/^\/*/, '/')
  const path = pagePath()
  // An article has no counterpart in the other languages: its blog's start page has.
  return path.includes('/blog/') ? `${prefix}/blog` : path.replace(/^\/[^/]*/, prefix)
}
