/*
 * Converts between a manual invoice, which has a start and an end, and the values of its form,
 * which have a start and a duration.
 */
import { date } from 'quasar'
import { minutesOfClock } from '@/core/formats/clock'
import { clockText, durationHHmm } from '@/core/formats/dates'
import type { InstantOfflineInvoice, ManualInvoice } from '@/types/invoice'
import type { ProfileSettings } from '@/types/user'

/** The values of the form for a manual invoice. */
export interface InvoiceDraft extends Omit<InstantOfflineInvoice, 'instant' | 'startDate' | 'endDate'> {
  start: Date
  /** "HH:mm" */
  duration: string
}

export function newDraft({
  appTitle,
  defaultPrice,
  appDuration,
  currency,
}: ProfileSettings = {}): InvoiceDraft {
  // A default price of 0 is kept as "0.00", and only a missing one becomes 100. A duration of 0
  // does become 30 minutes.
  return {
    clientID: null,
    billingType: 'PRSN',
    paymentTypeCode: 'Cash',
    currency: currency ?? '',
    price: defaultPrice == null ? 100 : Number(defaultPrice).toFixed(2),
    title: appTitle ?? '',
    start: date.startOfDate(Date.now() - 24 * 60 * 60_000, 'hour'),
    duration: clockText(appDuration || 30),
    description: '',
  }
}

/**
 * Keeps the `id`, which a new draft lacks, but not `instant`, which `invoiceOf` takes separately.
 */
export function draftOf(stored: ManualInvoice): InvoiceDraft {
  const { id, clientID, billingType, paymentTypeCode, currency, price, title, description = '' } = stored
  return {
    id,
    clientID,
    billingType,
    paymentTypeCode,
    currency,
    price,
    title,
    description,
    start: new Date(stored.startDate),
    duration: durationHHmm(stored.startDate, stored.endDate),
  }
}

export function invoiceOf(
  { start, duration, ...fields }: InvoiceDraft,
  instant: boolean,
): InstantOfflineInvoice {
  const startDate = start.getTime()
  // For example, "00:50" is 50 minutes, so the end is 3,000,000 ms after the start.
  return { ...fields, instant, startDate, endDate: startDate + minutesOfClock(duration) * 60_000 }
}
