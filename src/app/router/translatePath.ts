import { getI18n } from '@/core/sharedInstances'

/** The translation keys of the words in the app's paths that differ by language. */
const words = [
  'tests',
  'scaleList',
  'scaleHistory',
  'campaign',
  'articles',
  'howItWorks',
  'psychoterapySubscriptions',
]
/** The languages that have their own words in paths. All others use the English words. */
const languages = ['en', 'ro']

/** Translates a path into the current language. A shared link may have another language's words. */
export function translatePath(path: string): string {
  const { t } = getI18n()
  const ownWord = (segment: string, depth: number) => {
    // The first segment is an area or a language, which is the same in all languages.
    if (depth < 2) return segment
    const word = words.find((key) => languages.some((locale) => t(`urls.${key}`, {}, { locale }) === segment))
    return word ? t(`urls.${word}`) : segment
  }
  return path.split('/').map(ownWord).join('/')
}
