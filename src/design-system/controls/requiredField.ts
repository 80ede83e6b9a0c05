import { getI18n } from '@/core/sharedInstances'

/** Returns the props of a required field: its label with a star, and its rule. Both arguments are translation keys. */
export function requiredField(label: string, whenMissing = 'generic.alertCompleteAllMandatory') {
  const { t } = getI18n()
  const isFilled = (value: unknown) => !!(typeof value === 'string' ? value.trim() : value)
  return { label: `${t(label)} *`, rules: [(value: unknown) => isFilled(value) || t(whenMissing)] }
}
