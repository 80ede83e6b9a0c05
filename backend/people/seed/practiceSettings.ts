import type { BillingTab } from '@/types/practice'
import type { Practice } from '../person'
import { seededWeek, type Hours, type WeekCase } from './weeks'

const service = (code: string) => ({
  code,
  name: `provider.specialistProfile.availability.type.${code.toLowerCase()}`,
})

const offices = [
  {
    address: 'Strada Plantelor 27, București',
    lat: 44.4352,
    lng: 26.1198,
    city: 'București',
    countryCode: 'RO',
  },
  {
    address: 'Bulevardul Eroilor 14, Cluj-Napoca',
    lat: 46.7699,
    lng: 23.5936,
    city: 'Cluj-Napoca',
    countryCode: 'RO',
  },
  { address: 'Strada Castelului 52, Brașov', lat: 45.6405, lng: 25.5921, city: 'Brașov', countryCode: 'RO' },
]

/** The settings of a demo specialist. `usualSettings` fills in the missing ones. */
export interface SettingsSeed extends Pick<Practice, 'place'> {
  id: number
  name: string
  price?: number
  currency?: string
  currencies?: string[]
  billingLegals?: Practice['billingLegals']
  free?: WeekCase
  hours?: Hours[]
  preferences?: Partial<Practice['preferences']>
}

const usualPreferences: Practice['preferences'] = {
  paymentInterval: 'MONTHLY',
  rescheduleBuffer: 24,
  firstMeetingDiscount: '0',
  privateMeetingExpiration: 24,
  meetingExpiration: 0,
  sendMoneyBack: false,
  allowOfficePayment: false,
  longSession: false,
  longBeforeStartEmail: true,
  longBeforeStartSMS: false,
  mediumBeforeStartEmail: false,
  mediumBeforeStartSMS: false,
  shortBeforeStartEmail: true,
  shortBeforeStartSMS: false,
  shortestBeforeStartEmail: false,
  shortestBeforeStartSMS: false,
  onPrivateMessageEmail: true,
  onBookingEmail: true,
  onBookingSMS: false,
  proactiveSearch: true,
  showChat: true,
}

/** The paid chats. A chat costs `share` times the price of a session. */
const paidChats = [
  { product: 'oneWeek', days: 7, share: 0.8 },
  { product: 'twoWeeks', days: 14, share: 1.3 },
  { product: 'oneMonth', days: 30, share: 2 },
]

/** The settings of a specialist who hasn't changed any. Without `free`, no day can be booked yet. */
export function usualSettings(seed: SettingsSeed) {
  const { id, name, place, price = 200, currency = 'RON', free = 'none' } = seed
  const { billingLegals = [{ id: id * 10, name, serviceTypes: [service('FFS')] }] } = seed
  return {
    office: place === 'Online' ? undefined : offices[id % offices.length],
    appTitle: 'Individual session',
    appDuration: 60,
    currencies: [currency],
    billingLegals,
    freeMeets: 0,
    week: seededWeek({ ...seed, free, price, currency, billingLegals }),
    preferences: { ...usualPreferences, ...seed.preferences },
    paidChat: {
      names: { EN: 'Written conversation', RO: 'Chat cu plată' } as Record<string, string>,
      offers: paidChats.map(({ share, ...offer }) => ({
        ...offer,
        price: Math.round(price * share),
        currency,
        isActive: free === 'chatOnly',
      })),
    },
  }
}

const clinic = (id: number) => ({
  id,
  name: 'Dasolin Clinic',
  clinic: 'dasolin',
  serviceTypes: ['FFSUB', 'SUB', 'FFS'].map(service),
})

export const usualBilling = ({
  id,
  name,
  currency = 'RON',
  currencies = [currency],
}: SettingsSeed): BillingTab => ({
  company: `Cabinet ${name}`,
  taxID: `RO4100${id}`,
  registrationNo: `F40/${id}/2019`,
  legalCountryID: 'RO',
  vat: '19',
  regForVAT: false,
  state: 'B',
  city: 'SECTOR2',
  address: 'Strada Plantelor 27',
  zipCode: '023971',
  invoiceCode: 'CAB',
  invoiceNr: '0099',
  bankAccounts: currencies.map((code) => ({
    currency: code,
    iban: `RO49LOCL${code}000000000${id}`,
    bankName: 'Banca Locală',
  })),
})

/** The settings of a client who has only just begun to sign up as a specialist. */
export const emptyPractice = (id: number, language = 'EN'): Practice => ({
  ...usualSettings({ id, name: '', place: 'Online' }),
  profileID: id + 5000,
  pemixUrl: '',
  profession: '',
  about: '',
  domain: '',
  specialities: [''],
  proficiencies: [],
  benefits: [],
  languages: [language],
  reviews: 0,
  sessions: 0,
  years: 0,
  price: 0,
  currency: 'RON',
  currencies: ['RON', 'EUR'],
  place: 'Online',
})

/** The demo specialist Andrei has two currencies and two billing companies, so that the demo shows these choices. */
export const andreisSettings = {
  appTitle: 'Consultation',
  currencies: ['RON', 'EUR'],
  billingLegals: [{ id: 20010, name: 'Cabinet Dr. Munteanu', serviceTypes: [service('FFS')] }, clinic(20011)],
  freeMeets: 3,
  preferences: { allowOfficePayment: true },
  buyers: [1001, 1200, 1201, 1202],
}

/** The demo specialist Elena works for a clinic, and keeps some of her hours for the clinic's subscribers. */
export const elenasSettings: Pick<SettingsSeed, 'billingLegals' | 'hours'> = {
  billingLegals: [clinic(20030)],
  hours: [
    [10, 11, 'FFS'],
    [11, 12, 'FFSUB'],
    [14, 16, 'SUB'],
  ],
}
