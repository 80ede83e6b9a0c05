import { getI18n } from '@/core/sharedInstances'

/** For `v-bind` on a field that must be filled in: its label with a star, and the rule. Both are given as keys. */
export function requiredField(label: string, whenMissing = 'generic.alertCompleteAllMandatory') {
  const { t } = getI18n()
  const isFilled = (value: unknown) => !!(typeof value === 'string' ? value.trim() : value)
  return { label: `${t(label)} *`, rules: [(value: unknown) => isFilled(value) || t(whenMissing)] }
}
