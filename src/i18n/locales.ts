/**
 * Keeps the language codes in one list, from which the `Locale` type and the check of unknown
 * strings are derived.
 */
export const supportedLocales = ['en', 'ro', 'fr', 'es', 'bg', 'hr', 'el', 'de', 'pl', 'uk'] as const
export type Locale = (typeof supportedLocales)[number]

export const fallbackLocale: Locale = 'en'

/**
 * A missing code becomes an empty text, which isn't in the list.
 */
export const isSupported = (code: string | null | undefined): code is Locale =>
  (supportedLocales as readonly string[]).includes(code ?? '')
