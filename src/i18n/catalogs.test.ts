/*
 * Checks the JSON catalogs of all supported languages. One test compiles each text and compares it
 * with the English text of the same folder and key. The other requires the folder "app" to have
 * the full set of keys. Both flatten the nested catalogs with `messages` first.
 */
import { baseCompile } from '@intlify/message-compiler'
import { expect, it } from 'vitest'
import { supportedLocales } from './locales'
import type { MessageTree } from './mergeCatalogs'

const files = import.meta.glob<MessageTree>('./catalogs/*/*.json', { eager: true, import: 'default' })

/** Keys of texts whose placeholders differ from the English ones on purpose. */
const ownPlaceholders = ['referral.cashoutInfoSpecialist', 'pageMetaDesc.specialistProfile']

/**
 * Joins nested keys with dots: a "yes" within "generic" becomes "generic.yes". Anything but a text
 * or a group, such as an array or null, fails the test.
 */
function messages(tree: MessageTree, path = ''): [string, string][] {
  return Object.entries(tree).flatMap(([key, value]): [string, string][] => {
    if (typeof value === 'string') return [[path + key, value]]
    if (value && typeof value === 'object' && !Array.isArray(value)) return messages(value, `${path}${key}.`)
    throw new Error(`${path}${key} is neither a text nor a group`)
  })
}

/**
 * Duplicates and order don't count, since a translation may repeat or rearrange placeholders. An
 * escaped `{'@'}` isn't one, because `\w` matches no quotes.
 */
const placeholders = (text: string) => [...new Set(text.match(/\{\w+\}|%s|\[\w+\]/g))].sort().join(' ')
const forms = (text: string) => text.split(' | ').length

function faults(key: string, text: string, english: string | undefined): string[] {
  const found: string[] = []
  baseCompile(text, { onError: (error) => found.push(error.message) })
  // In vue-i18n, "@" begins a link to another message, so a literal one must be written as
  // `{'@'}`.
  if (/(?<!\{')@/.test(text)) found.push('a bare "@"')
  // Without a text or an English counterpart, there is nothing to compare.
  if (!text || !english) return found
  if (placeholders(text) !== placeholders(english) && !ownPlaceholders.includes(key))
    found.push(`placeholders "${placeholders(text)}" instead of "${placeholders(english)}"`)
  if (forms(text) !== forms(english)) found.push('another number of plural forms than in English')
  // The English texts may have such spaces, and so may smileys.
  if (text !== english && /« | [:;?!»](?!\))/.test(text))
    found.push('an ordinary space at a punctuation mark (French texts need U+00A0 there)')
  return found
}

it.each(supportedLocales)('the texts in %s compile and have the English placeholders', (locale) => {
  const ofLocale = Object.keys(files).filter((file) => file.endsWith(`/${locale}.json`))
  // Without this check, a language that has no files would pass.
  expect(ofLocale).not.toEqual([])

  const wrong = ofLocale.flatMap((file) => {
    const english = new Map(messages(files[file.replace(`/${locale}.`, '/en.')] ?? {}))
    return messages(files[file]!).flatMap(([key, text]) =>
      faults(key, text, english.get(key)).map((fault) => `${file} ${key}: ${fault}`),
    )
  })
  expect(wrong).toEqual([])
})

// In all other folders, a language may lack texts. The app then shows the English texts.
it.each(supportedLocales)('the texts in the folder "app" are complete in %s', (locale) => {
  const keys = (of: string) => messages(files[`./catalogs/app/${of}.json`] ?? {}).map(([key]) => key)
  // Languages with a plural category "few", such as Polish, need an extra key: "questions.one" in
  // English calls for "questions.one" and "questions.few".
  const hasFew = new Intl.PluralRules(locale).resolvedOptions().pluralCategories.includes('few')
  const formsOf = (key: string) =>
    hasFew && key.endsWith('.one') ? [key, key.replace(/one$/, 'few')] : [key]
  expect(keys(locale).sort()).toEqual(keys('en').flatMap(formsOf).sort())
})
