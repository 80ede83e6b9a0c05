import { getI18n } from '@/core/sharedInstances'
import type { SelectOption } from '@/types/catalogOption'

/** Turns records into a select's options. Records without a value or a label are left out. */
export function toOptions<Entry extends object, Value>(
  entries: Entry[],
  valueOf: (entry: Entry) => Value | undefined,
  labelOf: (entry: Entry) => string | undefined,
): SelectOption<Value>[] {
  return entries.flatMap((entry) => {
    const value = valueOf(entry)
    const label = labelOf(entry)
    return value && label?.trim() ? [{ value, label }] : []
  })
}

/** Numbers the rows of a table, counting from 1. */
export const numbered = <Row extends object>(rows?: Row[]): (Row & { index: number })[] =>
  (rows || []).map((row, position) => ({ ...row, index: position + 1 }))

const statusLabels: Record<string, string> = {
  ALL: 'all',
  UNKNOWN: 'unknown',
  WORK_IN_PROGRESS: 'wip',
  FAILED: 'failed',
  SUCCESS: 'success',
}

export function eInvoiceStatusOptions(codes: string[]): SelectOption[] {
  const { t } = getI18n()
  return ['ALL', ...codes].map((value) => ({
    value,
    label: t(`admin.eInvoice.eInvoiceStatuses.${statusLabels[value]}`),
  }))
}
