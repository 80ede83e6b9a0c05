import { pagePath } from '@/core/navigation/page'
import { isSupported, type Locale } from '@/i18n/locales'

/** A page without a language in its path speaks the browser's, where the app has it. */
export function visitorLocale(): Locale {
  const ofBrowser = import.meta.env.SSR ? globalThis.ssrVariables!.language : window.navigator.language
  const choices = [pagePath().split('/')[1], ofBrowser.slice(0, 2).toLowerCase()]
  return choices.find(isSupported) ?? 'en'
}
