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

export { supportedLocales } from './locales'
export { loadTexts }

const reported = new Set<string>()

/** Reports once that `locale` has no text for `key`, and returns a blank text. */
export function reportMissingTranslation(locale: string, key: string, currentLocale = locale): string {
  if (currentLocale === 'none') return ' '
  // While a language is still loading, its texts don't count as missing. Server rendering reports nothing, because the
  // browser renders the same page and reports its missing texts.
  if (import.meta.env.SSR || (isSupported(locale) && !hasTexts(locale))) return ''
  // A page's path is looked up in all languages, and most of them use the English words on purpose.
  if (locale !== currentLocale && locale !== fallbackLocale) return ''
  const message = `Translation not found for locale ${locale} and key ${key}`
  if (!reported.has(message)) {
    reported.add(message)
    // `reportMessage` does nothing in builds without error monitoring, so the console gets the message, too.
    console.warn(message)
    reportMessage(message, 'warning')
  }
  return ''
}

/** The locale in the path, or else the last language of the logged-in user, or else English. */
export function startLocale(path = pagePath()): Locale {
  const fromPath = path.split('/')[1]
  if (isSupported(fromPath)) return fromPath
  const stored = getSessionStorage().getItem('userLang')
  return isSupported(stored) ? stored : fallbackLocale
}

/** Creates the vue-i18n instance. Once Quasar is installed, `applyLocale` must be called for the initial locale. */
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

/** Sets the page's `lang` attribute, the font and the language of Quasar's own texts. */
export function applyLocale(locale: string): void {
  document.documentElement.lang = locale
  loadLocaleFonts(locale).catch(console.error)
  void loadUiLanguagePack(locale)
}

/**
 * Switches the language. On the website's public pages, the URL contains the language, so the page is loaded again with
 * the URL for the new language, unless `noRedirect` is set. `targetPath` is the path of that URL, without the locale.
 * On all other pages, the texts change without a reload.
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
  // The article's path in the other language isn't known here, so the blog's start page is opened.
  return path.includes('/blog/') ? `${prefix}/blog` : path.replace(/^\/[^/]*/, prefix)
}
