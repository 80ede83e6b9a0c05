import { pagePath } from '@/core/navigation/page'
import { isSupported, type Locale } from '@/i18n/locales'

/** Returns the language in the page's path, or else the browser's if the app has it, or else English. */
export function visitorLocale(): Locale {
  const ofBrowser = import.meta.env.SSR ? globalThis.ssrVariables!.language : window.navigator.language
  const choices = [pagePath().split('/')[1], ofBrowser.slice(0, 2).toLowerCase()]
  return choices.find(isSupported) ?? 'en'
}
