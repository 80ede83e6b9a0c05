import { pageWindow } from '@/core/pageWindow'
import { transliterations } from './transliterations'

/** Fills the "%s" places of a text in order; a place without a value becomes empty. */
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

/** For comparing with what people type: lower case, Latin letters without their accents. */
export const searchText = (text: string): string =>
  text
    .normalize('NFC')
    .toLowerCase()
    .replace(/\p{Script=Latin}/gu, (letter) => plainLetters.get(letter) ?? letter)

/** A text in the form of an address's path: "Știință & artă" gives "stiinta-arta". */
export function slugify(value: unknown): string {
  return String(value)
    .trim()
    .toLowerCase()
    .replace(foreignLetters, (letter) => plainLetters.get(letter) ?? '')
    .replace(/[^a-z0-9 -]/g, '')
    .replace(/[ -]+/g, '-')
    .replace(/^-|-$/g, '')
}

/** In this order: what "&amp;" hides is decoded too. */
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

/** Decodes the entities that the content back end writes. The result is plain text, never markup. */
export function decodeHtmlEntities(text?: string): string {
  return entities.reduce(
    (decoded, [name, character]) => decoded.replaceAll(`&${name};`, character),
    text ?? '',
  )
}

/** The text without its tags. With entities in it, strip first and decode afterwards. */
export function stripTags(text?: string): string {
  return (text ?? '').replace(/<[^>]+>?/g, '')
}

/** The text that the markup shows. It is read in a document of its own, where nothing runs or loads. */
export const stripHtml = (markup?: string): string =>
  new (pageWindow().DOMParser)().parseFromString(markup ?? '', 'text/html').body.textContent ?? ''
