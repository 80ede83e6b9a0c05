import { pageWindow } from '@/core/pageWindow'
import { transliterations } from './transliterations'

/** Replaces each "%s" in a text with the next value, or with nothing if there are no values left. */
export function formatString(text: string | undefined, ...values: unknown[]): string {
  if (!text) {
    console.log('No string provided')
    return ''
  }
  let next = 0
  return text.replace(/%s/g, () => String(values[next++] ?? ''))
}

const plainLetters = new Map(
  Object.entries(transliterations).flatMap(([plain, letters]) =>
    letters.split(' ').map((letter) => [letter, plain]),
  ),
)
const foreignLetters = new RegExp([...plainLetters.keys()].join('|'), 'g')

/**
 * Prepares a text for a search: it becomes lower case, Latin letters lose their accents, and all apostrophes become the
 * same. Phones add a space after a word, so spaces at the ends are removed, and several spaces become one.
 */
export const searchText = (text: string): string =>
  text
    .trim()
    .normalize('NFC')
    .toLowerCase()
    .replace(/\s+/g, ' ')
    .replace(/[’ʼ]/g, "'")
    .replace(/\p{Script=Latin}/gu, (letter) => plainLetters.get(letter) ?? letter)

/** Converts a text for use in a URL: "Știință & artă" becomes "stiinta-arta". */
export function slugify(value: unknown): string {
  return String(value)
    .trim()
    .toLowerCase()
    .replace(foreignLetters, (letter) => plainLetters.get(letter) ?? '')
    .replace(/[^a-z0-9 -]/g, '')
    .replace(/[ -]+/g, '-')
    .replace(/^-|-$/g, '')
}

/** "amp" is decoded first, so that even a text that was encoded twice, such as "&amp;lt;", becomes "<". */
const entities: [string, string][] = [
  ['amp', '&'],
  ['#038', '&'],
  ['apos', "'"],
  ['#x27', "'"],
  ['#x2F', '/'],
  ['#39', "'"],
  ['#47', '/'],
  ['lt', '<'],
  ['gt', '>'],
  ['nbsp', ' '],
  ['quot', '"'],
  ['#8211', '-'],
  ['#8217', "'"],
  ['#8230', '...'],
  ['rsquo', '’'],
  ['hellip', '…'],
]

/** Decodes the HTML entities in texts from the back end. The result is plain text, and must not be used as HTML. */
export function decodeHtmlEntities(text?: string): string {
  return entities.reduce(
    (decoded, [name, character]) => decoded.replaceAll(`&${name};`, character),
    text ?? '',
  )
}

/** Removes all HTML tags. Decode HTML entities afterwards, because a decoded "<" would be removed like a tag. */
export function stripTags(text?: string): string {
  return (text ?? '').replace(/<[^>]+>?/g, '')
}

/**
 * Returns the text of some HTML without its tags. The HTML is parsed in a separate document, where scripts don't run
 * and images don't load.
 */
export const stripHtml = (markup?: string): string =>
  new (pageWindow().DOMParser)().parseFromString(markup ?? '', 'text/html').body.textContent ?? ''
