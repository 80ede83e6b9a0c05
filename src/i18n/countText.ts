import { getI18n } from '@/core/sharedInstances'

/** A number with what it counts, in the form that the language wants: "1 pytanie", "4 pytania", "5 pytań". */
export function countText(things: 'questions' | 'reviews' | 'results', count: number): string {
  const { t, locale } = getI18n()
  const form = new Intl.PluralRules(locale.value).select(count)
  // The rest differs for fractions and millions alone.
  return t(`app.${things}.${form === 'one' || form === 'few' ? form : 'other'}`, { count })
}
