import { getI18n } from '@/core/sharedInstances'

/** The translation keys of the words that differ by language in the paths of `sharedRoutes`. */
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

/** Translates a path into the current language, or into `target`. A shared link may have another language's words. */
export function translatePath(path: string, target?: string): string {
  const { t } = getI18n()
  const ownWord = (segment: string, depth: number) => {
    // The first segment is never translated. It is a language code or an area, such as "customer".
    if (depth < 2) return segment
    const word = words.find((key) => languages.some((locale) => t(`urls.${key}`, {}, { locale }) === segment))
    return word ? t(`urls.${word}`, {}, { locale: target }) : segment
  }
  return path.split('/').map(ownWord).join('/')
}
