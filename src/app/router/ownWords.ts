import { getI18n } from '@/core/sharedInstances'

/** The words of the app's addresses that differ by language, and the languages that have their own. */
const words = [
  'tests',
  'scaleList',
  'scaleHistory',
  'campaign',
  'articles',
  'howItWorks',
  'psychoterapySubscriptions',
]
const languages = ['en', 'ro']

/** A path in the words of this app's language: somebody may have shared it from an app in another one. */
export function inOwnWords(path: string): string {
  const { t } = getI18n()
  const ownWord = (segment: string, depth: number) => {
    // The areas are called the same everywhere, and a start that leads to one needn't wait for the words.
    if (depth < 2) return segment
    const word = words.find((key) => languages.some((locale) => t(`urls.${key}`, {}, { locale }) === segment))
    return word ? t(`urls.${word}`) : segment
  }
  return path.split('/').map(ownWord).join('/')
}
