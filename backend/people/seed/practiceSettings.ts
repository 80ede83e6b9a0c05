import type { Practice } from '../person'

const service = (code: string) => ({
  code,
  name: `provider.specialistProfile.availability.type.${code.toLowerCase()}`,
})

const offices = [
  { address: 'Strada Plantelor 27, București', lat: 44.4352, lng: 26.1198 },
  { address: 'Bulevardul Eroilor 14, Cluj-Napoca', lat: 46.7699, lng: 23.5936 },
  { address: 'Strada Castelului 52, Brașov', lat: 45.6405, lng: 25.5921 },
]

interface Seed extends Pick<Practice, 'place'> {
  id: number
  name: string
  currency?: string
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
