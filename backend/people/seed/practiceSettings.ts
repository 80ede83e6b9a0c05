import type { BillingTab } from '@/types/practice'
import type { Practice } from '../person'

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

interface Seed extends Pick<Practice, 'place'> {
  id: number
  name: string
  currency?: string
  currencies?: string[]
}

/** How a specialist who has changed nothing makes appointments. */
export const usualSettings = ({ id, name, place, currency = 'RON' }: Seed) => ({
  office: place === 'Online' ? undefined : offices[id % offices.length],
  appTitle: 'Individual session',
  appDuration: 60,
  currencies: [currency],
  billingLegals: [{ id: id * 10, name, serviceTypes: [service('FFS')] }],
  freeMeets: 0,
})

export const usualBilling = ({ id, name, currency = 'RON', currencies = [currency] }: Seed): BillingTab => ({
  ...{ company: `Cabinet ${name}`, taxID: `RO4100${id}`, registrationNo: `F40/${id}/2019` },
  ...{ legalCountryID: 'RO', vat: '19', regForVAT: false },
  ...{ state: 'B', city: 'SECTOR2', address: 'Strada Plantelor 27', zipCode: '023971' },
  ...{ invoiceCode: 'CAB', invoiceNr: '0099' },
  bankAccounts: currencies.map((code) => ({
    currency: code,
    iban: `RO49LOCL${code}000000000${id}`,
    bankName: 'Banca Locală',
  })),
})

/** Where a client begins who wants to become a specialist. */
export const emptyPractice = (id: number, language = 'EN'): Practice => ({
  ...usualSettings({ id, name: '', place: 'Online' }),
  ...{ profileID: id + 5000, pemixUrl: '', profession: '', about: '' },
  ...{ domain: '', specialities: [''], proficiencies: [], benefits: [], languages: [language] },
  ...{ reviews: 0, sessions: 0, years: 0 },
  ...{ price: 0, currency: 'RON', free: 'none', place: 'Online' },
})

/** The demo specialist has one of every choice to make. */
export const andreisSettings: Partial<Practice> = {
  appTitle: 'Consultation',
  currencies: ['RON', 'EUR'],
  billingLegals: [
    { id: 20010, name: 'Cabinet Dr. Munteanu', serviceTypes: [service('FFS')] },
    {
      id: 20011,
      name: 'Dasolin Clinic',
      clinic: 'dasolin',
      serviceTypes: ['FFSUB', 'SUB', 'FFS'].map(service),
    },
  ],
  freeMeets: 3,
}
