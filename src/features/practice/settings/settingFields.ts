import type { SettingsTab } from '@/types/practice'

export interface SettingField {
  name: keyof SettingsTab
  control: 'number' | 'text' | 'email' | 'select' | 'radio'
  /** The prefix of the translation keys for the field's label and captions. */
  group: string
  /** The last part of each caption's translation key. By default, there is one caption, "tooltip". */
  captions?: string[]
  /** A text after the label, such as " *". */
  mark?: string
  /** The limits and the step of a number field's plus and minus buttons. */
  spin?: { min?: number; max?: number; step: number }
  placeholder?: string
}

const wizard = (name: string) => `customer.specialistWizard.${name}`
const profile = (name: string) => `provider.specialistProfile.${name}`
const twoCaptions = ['tooltip1', 'tooltip2']

/** Cards of the settings page, with their fields. Each key is the translation key of the card's title. */
export const settingCards: Record<string, SettingField[]> = {
  [wizard('pemixSettings')]: [
    { name: 'paymentInterval', control: 'select', group: wizard('paymentInterval') },
    {
      name: 'firstMeetingProviderPercent',
      control: 'number',
      group: wizard('firstMeetingPercent'),
      captions: twoCaptions,
      mark: ' %',
    },
    { name: 'pemixPercent', control: 'number', group: wizard('pemix') },
  ],
  [wizard('meetingPreferences')]: [
    { name: 'price', control: 'number', group: wizard('pricePerSession'), mark: '*', spin: { step: 25 } },
    { name: 'currency', control: 'select', group: wizard('currency'), mark: '*' },
    { name: 'appTitle', control: 'text', group: wizard('appointmentTitle'), mark: '*' },
    {
      name: 'appDuration',
      control: 'number',
      group: wizard('appointmentDurationMinutes'),
      mark: ' *',
      spin: { min: 15, max: 150, step: 15 },
    },
    {
      name: 'rescheduleBuffer',
      control: 'text',
      group: profile('infoRescheduleSafetyBuffer'),
      captions: twoCaptions,
    },
    { name: 'firstMeetingDiscount', control: 'select', group: wizard('firstMeetingDiscount') },
    {
      name: 'privateMeetingExpiration',
      control: 'number',
      group: wizard('privateMeetingExpirationHours'),
      spin: { min: 0, max: 1000, step: 2 },
    },
    { name: 'meetingExpiration', control: 'number', group: wizard('slotExpiry') },
    { name: 'sendMoneyBack', control: 'radio', group: profile('moneyBackGuarantee') },
    { name: 'allowOfficePayment', control: 'radio', group: profile('allowOfficePayment') },
    {
      name: 'offersCorporateDiscount',
      control: 'radio',
      group: profile('offersCorporateDiscount'),
      captions: ['tooltip1'],
    },
    { name: 'preferredAppointmentType', control: 'radio', group: profile('sessionType') },
  ],
  [wizard('miscellaneous')]: [
    { name: 'language', control: 'select', group: 'customer.clientProfile.language', mark: ' *' },
    { name: 'freeMeets', control: 'text', group: profile('freeMeetings') },
    { name: 'longSession', control: 'radio', group: profile('longSession') },
  ],
}

/** The last card of the settings page shows this field, then the reminders, and then `chatFields`. */
export const addressField: SettingField = {
  name: 'notificationEmail',
  control: 'email',
  group: 'customer.clientProfile.notificationEmail',
  captions: [],
  mark: ' *',
}
export const chatFields: SettingField[] = [
  { name: 'proactiveSearch', control: 'radio', group: wizard('proactiveSearch') },
  {
    name: 'proactiveSearchMessage',
    control: 'text',
    group: wizard('proactiveSearchMessage'),
    placeholder: wizard('proactiveSearchDefaultMessage'),
  },
  { name: 'showChat', control: 'radio', group: wizard('showChat') },
]
