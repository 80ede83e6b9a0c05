import { formatDateValue } from '@/core/formats/dates'
import { getI18n } from '@/core/sharedInstances'

export interface Period {
  startDate?: number
  endDate?: number
}

/** Empty for a moment that isn't known. */
export const formatMoment = (moment: number | undefined, mask: string) =>
  moment ? formatDateValue(moment, mask) : ''

/** As in "50 minutes". */
export function durationText({ startDate, endDate }: Period): string {
  if (!startDate || !endDate) return ''
  return `${Math.floor((endDate - startDate) / 60_000)} ${getI18n().t('bookingWizardV2.minutes')}`
}
