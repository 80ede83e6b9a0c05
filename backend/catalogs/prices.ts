import type { CurrencyOption } from '@/types/practice'

/** The lowest price that a specialist may set, in each currency. */
export const minPrices: Record<string, number> = { RON: 50, EUR: 10 }

export const currencyOption = (code: string): CurrencyOption => ({
  code,
  name: code,
  minValue: minPrices[code] ?? 0,
})

/** Discounts in percent, which specialists can give on a client's first session. */
export const firstMeetingDiscounts = [0, 10, 20, 25, 30, 50, 100]

export const paymentIntervals = [
  { code: 'WEEKLY', en: 'Every week', ro: 'Săptămânal' },
  { code: 'FORTNIGHTLY', en: 'Every two weeks', ro: 'La două săptămâni' },
  { code: 'MONTHLY', en: 'Every month', ro: 'Lunar' },
]
