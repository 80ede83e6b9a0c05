import type { InstantClient } from '@/types/invoice'
import { andrei, lately } from '../../appointments/seed'
import { asSpecialist, personById } from '../../people/records'
import { remember } from '../../server/state'
import { minute } from '../../server/time'
import { saveInstantClient } from './clients'
import { reverseManualInvoice, saveManualInvoice } from './routes'

const place = { state: 'B', city: 'SECTOR1' }

const person: InstantClient = {
  email: 'stefan.wolinski@example.com',
  person: { name: 'Ștefan', surename: 'Woliński', countryId: 'RO', address: 'Strada Școlii 14', ...place },
}

const company: InstantClient = {
  email: 'office@atelier-verde.example',
  legal: {
    ...{ company: 'Atelier Verde SRL', taxID: 'RO23456789', registrationNo: 'J40/5678/2021' },
    ...{ clientLegalCountryID: 'RO', address: 'Bulevardul Teilor 3', ...place },
    ...{ phoneCountryCode: 'Romania (+40)', phoneNumber: '0700000456' },
  },
}

// Entered as the specialist would, so it keeps no records of its own.
remember((state) => {
  const specialist = asSpecialist(personById(state, andrei))
  const write = (days: number, clientID: number, billingType: 'PRSN' | 'LGL' = 'PRSN') => {
    const startDate = Math.min(lately(days), Date.now())
    return saveManualInvoice(state, specialist, {
      ...{ clientID, billingType, instant: true, startDate, endDate: startDate + 50 * minute },
      ...{ title: 'Consultation at the office', currency: 'RON', price: 300 },
      paymentTypeCode: billingType === 'LGL' ? 'Card' : 'Cash',
    })
  }

  const personId = saveInstantClient(state, andrei, person)
  reverseManualInvoice(state, andrei, write(13, personId).id)
  write(6, personId)
  write(2, saveInstantClient(state, andrei, company), 'LGL')
  return {}
})
