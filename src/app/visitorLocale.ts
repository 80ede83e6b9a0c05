import { pagePath } from '@/core/navigation/page'
import { isSupported, type Locale } from '@/i18n/locales'

/**
 * Returns the language in the page's path, otherwise the browser's language, otherwise English. Languages that the app
 * doesn't have are skipped.
 */
export function visitorLocale(): Locale {
  const ofBrowser = import.meta.env.SSR ? globalThis.ssrVariables!.language : window.navigator.language
  const choices = [pagePath().split('/')[1], ofBrowser.slice(0, 2).toLowerCase()]
  return choices.find(isSupported) ?? 'en'
}
