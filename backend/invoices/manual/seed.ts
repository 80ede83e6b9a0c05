/*
 * Sample clients are stored as soon as `manualEntries` runs, but their invoices are not: each
 * comes back as a date and an `enter` function, and is written when the caller runs that function.
 * Because `enter` uses the same functions as the routes, the samples have to pass the same checks,
 * such as a price above the minimum and a session in the past.
 */
import type { InstantClient } from '@/types/invoice'
import { andrei } from '../../appointments/seed'
import { asSpecialist, personById } from '../../people/records'
import type { State } from '../../server/state'
import { fromToday, minute } from '../../server/time'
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
    company: 'Atelier Verde SRL',
    taxID: 'RO23456789',
    registrationNo: 'J40/5678/2021',
    clientLegalCountryID: 'RO',
    address: 'Bulevardul Teilor 3',
    ...place,
    phoneCountryCode: 'Romania (+40)',
    phoneNumber: '0700000456',
  },
}

/** Sample invoices, as if the demo specialist had written them by hand. */
export function manualEntries(state: State) {
  const specialist = asSpecialist(personById(state, andrei))
  // Both clients must be saved before any `enter` runs, since an invoice for an unknown client is
  // refused.
  const cash = {
    clientID: saveInstantClient(state, andrei, person),
    billingType: 'PRSN',
    paymentTypeCode: 'Cash',
  } as const
  const card = {
    clientID: saveInstantClient(state, andrei, company),
    billingType: 'LGL',
    paymentTypeCode: 'Card',
  } as const
  const entries = [
    { ...cash, days: 13, isReversed: true },
    { ...cash, days: 6, isReversed: false },
    { ...card, days: 2, isReversed: false },
  ]
  // `days` and `isReversed` only control the sample, so they are split off and `paid` keeps just
  // the invoice's own fields.
  return entries.map(({ days, isReversed, ...paid }) => {
    const date = fromToday(-days, 7)
    const invoice = {
      ...paid,
      instant: true,
      startDate: date,
      endDate: date + 50 * minute,
      title: 'Consultation at the office',
      currency: 'RON',
      price: 300,
    }
    // Saving returns the appointment, whose id the reversal needs. Both steps get the same date,
    // so the invoice and its reversal fall on the day of the session.
    const enter = () => {
      const { id } = saveManualInvoice(state, specialist, invoice, date)
      if (isReversed) reverseManualInvoice(state, andrei, id, date)
    }
    return { date, enter }
  })
}
