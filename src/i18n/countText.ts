import { getI18n } from '@/core/sharedInstances'

/** A number with its noun in the right plural form, such as "1 pytanie", "4 pytania" and "5 pytań" in Polish. */
export function countText(things: 'questions' | 'reviews' | 'results', count: number): string {
  const { t, locale } = getI18n()
  const form = new Intl.PluralRules(locale.value).select(count)
  // The plural categories "many" and "other" share a text, because each language uses only one of them for whole
  // numbers below a million.
  return t(`app.${things}.${form === 'one' || form === 'few' ? form : 'other'}`, { count })
}
