import type { Call } from './routes'

/** A text that the back end sends, in English and Romanian. Users of other languages get the English text. */
export interface LocaleText {
  en: string
  ro: string
}

/** Picks a text's language by the query parameter `lang`, or else by the header `Accept-Language`. */
export function textFor(c: Call) {
  const language = c.req.query('lang') ?? c.req.header('Accept-Language') ?? ''
  const locale = language.toLowerCase().startsWith('ro') ? 'ro' : 'en'
  return (text: LocaleText) => text[locale]
}

/** Names the entries of a list of choices in the user's language. */
export const translated = (entries: (LocaleText & { code: string })[]) => (c: Call) =>
  entries.map(({ code, ...name }) => ({ code, name: textFor(c)(name) }))

/** The language of the app that has sent the request, such as "de". */
export const languageOf = (c: Call) => /^[a-z]{2}/.exec(c.req.header('Accept-Language') ?? '')?.[0] ?? 'en'
