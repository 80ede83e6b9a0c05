/*
 * Holds the rules of the settings form as plain data and functions without state: which reminders
 * there are, which fields are locked, and which fields block saving. `minPriceOf` gives the limit
 * with which `faultyFields` compares the price.
 */
import type { Reminder } from '@/types/clientProfile'
import type { CurrencyOption, SettingsTab } from '@/types/practice'

type Setting = keyof SettingsTab

export const reminders: Reminder[] = [
  'longBeforeStart',
  'mediumBeforeStart',
  'shortBeforeStart',
  'shortestBeforeStart',
  'onPrivateMessage',
  'onBooking',
]

export const premiumReminders = [
  'longBeforeStartSMS',
  'mediumBeforeStartSMS',
  'shortBeforeStartSMS',
  'shortestBeforeStartSMS',
] satisfies Setting[]

/** The fields that are shown, but can't be changed. */
export function lockedFields({ hasPremium = false, forOther = false, hasCurrencies = true }): Setting[] {
  // Without premium, `paymentInterval` is locked in either case, but `rescheduleBuffer` stays open
  // if `forOther` is set.
  const isLocked: Partial<Record<Setting, boolean>> = {
    firstMeetingProviderPercent: true,
    pemixPercent: true,
    freeMeets: true,
    paymentInterval: !hasPremium,
    rescheduleBuffer: !hasPremium && !forOther,
    currency: !hasCurrencies,
  }
  return (Object.keys(isLocked) as Setting[]).filter((name) => isLocked[name])
}

/**
 * An unknown or missing currency gives 0. If a code occurs twice, the last entry counts.
 */
export const minPriceOf = (currencies: CurrencyOption[], currency?: string) =>
  currencies.findLast(({ code }) => code === currency)?.minValue ?? 0

/**
 * Returns the required fields that are empty, and a price that is too low. In the wizard, the currency isn't required.
 */
export function faultyFields(settings: SettingsTab, minPrice: number, inWizard = false): Setting[] {
  const required: Setting[] = ['language', 'price', 'appTitle', 'appDuration']
  if (!inWizard) required.push('currency')
  // A price of 0 isn't empty, because it becomes the text "0", whereas null or mere spaces are.
  // With a minimum of 20, the price 15 is faulty though filled in.
  const isEmpty = (name: Setting) => !String(settings[name] ?? '').trim()
  return required.filter((name) => isEmpty(name) || (name === 'price' && Number(settings.price) < minPrice))
}
