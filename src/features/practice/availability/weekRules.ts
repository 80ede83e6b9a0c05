import { minutesOfClock } from '@/core/formats/clock'
import { getI18n } from '@/core/sharedInstances'
import { toLocalTime } from '@/design-system/controls/utcTime'
import type { Availability, AvailabilityRange, BillingLegal, CurrencyOption } from '@/types/practice'

export type Weekday = Availability['weekdays'][number]
export type Absence = Availability['outOfOffice'][number]

/** The options of the select fields in a specialist's weekly schedule. */
export interface Choices {
  currencies: CurrencyOption[]
  billingLegals: BillingLegal[]
}

/** The error messages for the invalid fields of a time range in the schedule. */
export type RangeFaults = Partial<Record<keyof AvailabilityRange, string>>

export const faultText = (name: string, values: unknown[] = []) =>
  getI18n().t(`customer.specialistWizard.availability.${name}`, values)

export const minPriceOf = (currencies: CurrencyOption[], currency?: string) =>
  currencies.find(({ code }) => code === (currency || 'RON'))?.minValue ?? 50

const localMinutes = (utcTime: string) => minutesOfClock(toLocalTime(utcTime))

export function rangeFaults(range: AvailabilityRange, { currencies, billingLegals }: Choices): RangeFaults {
  const { from, to, billingLegal, serviceType, currency, price, isFree } = range
  const faults: RangeFaults = {}
  // Compares the local times, because a range that is valid locally can cross midnight in UTC.
  if (from && to && localMinutes(from) >= localMinutes(to)) {
    faults.from = faultText('invalidRangeFrom')
    faults.to = faultText('invalidRangeTo')
  }

  const minPrice = minPriceOf(currencies, currency)
  if (!isFree && Number(price) < minPrice) faults.price = faultText('minPriceError', [minPrice])

  const required = {
    from,
    to,
    serviceType,
    billingLegal: billingLegals.find(({ id }) => id === billingLegal),
    ...(!isFree && { currency, price }),
  }
  for (const [field, value] of Object.entries(required)) {
    if (!value) faults[field as keyof typeof required] = faultText('mandatory')
  }
  return faults
}

export const isWeekValid = ({ meetingDuration, weekdays }: Availability, choices: Choices) =>
  !!meetingDuration &&
  weekdays
    .flatMap(({ checked, range }) => (checked ? range : []))
    .every((range) => !Object.keys(rangeFaults(range, choices)).length)

export const isAbsenceValid = ({ checked, range }: Absence) => !checked || +range.to > +range.from

/** Returns a new time range for the schedule. Its times are in UTC, like those of all stored ranges. */
export function newRange({ currencies, billingLegals: [legal] }: Choices): AvailabilityRange {
  const currency = currencies[0]?.code ?? 'RON'
  return {
    from: '09:00',
    to: '18:00',
    isFree: false,
    currency,
    price: minPriceOf(currencies, currency),
    billingLegal: legal?.id ?? null,
    serviceType: legal?.serviceTypes[0]?.code ?? null,
  }
}

/** Returns an absence that lasts all of today. */
export const newAbsence = (checked: boolean): Absence => ({
  checked,
  range: { from: new Date().setHours(0, 0, 0, 0), to: new Date().setHours(23, 59, 59, 999) },
})
