import type { Call } from './routes'

/** A text of the back end's own lists. Other languages read the English one. */
export interface LocaleText {
  en: string
  ro: string
}

/** In the language that the request names, or else in the app's. */
export function textFor(c: Call) {
  const language = c.req.query('lang') ?? c.req.header('Accept-Language') ?? ''
  const locale = language.toLowerCase().startsWith('ro') ? 'ro' : 'en'
  return (text: LocaleText) => text[locale]
}
