import { formatDateValue } from '@/core/formats/dates'
import { getI18n } from '@/core/sharedInstances'

export interface Period {
  startDate?: number
  endDate?: number
}

/** Formats a moment, or returns an empty text if it isn't known. */
export const formatMoment = (moment: number | undefined, mask: string) =>
  moment ? formatDateValue(moment, mask) : ''

/** The length of a meeting, such as "50 minutes". */
export function durationText({ startDate, endDate }: Period): string {
  if (!startDate || !endDate) return ''
  return `${Math.floor((endDate - startDate) / 60_000)} ${getI18n().t('bookingWizardV2.minutes')}`
}
