import type { Translator } from '@/core/sharedInstances'

export type OptionValue = string | number

export interface Option {
  label: OptionValue
  value: OptionValue
}

/** The last ticked option, and how many more there are: "Anxiety + 2 more". Empty while that option isn't loaded. */
export function tickedText(values: OptionValue[], options: Option[], t: Translator['t']): string {
  const last = options.find(({ value }) => value === values.at(-1))
  if (!last) return ''
  return values.length > 1
    ? `${last.label} + ${t('helpStore.nMore', [values.length - 1])}`
    : String(last.label)
}
