import type { LegalBillingDetails, PersonBillingDetails } from '@/types/billing'
import type { Beneficiary, BillingMethod } from '@/types/booking'
import type { Account } from '../people/person'
import { accountsIn } from '../people/records'
import type { State } from '../server/state'

export interface Billing {
  /** Whether the client's invoices are addressed to a person or to a company. */
  method: BillingMethod
  person?: PersonBillingDetails
  legal?: LegalBillingDetails
}

/**
 * All demo clients have billing details, so that they can book at once. Only "no-billing" has none, to show what a new
 * client sees.
 */
const clientsOnFile = (state: State) =>
  accountsIn(state).filter((account) => account.roles.isCustomer && account.case !== 'no-billing')

const phone = { phoneCountryCode: 'Romania (+40)', phoneNumber: '0700000123', verifiedPhoneNumber: true }

const company = {
  company: 'Lindqvist Design SRL',
  taxID: 'RO12345678',
  registrationNo: 'J40/1234/2019',
  clientLegalCountryID: 'RO',
  state: 'B',
  city: 'SECTOR1',
  address: 'Strada Plopilor 8',
  ...phone,
}

const billingOf = ({ firstName, lastName, case: word }: Account): Billing => ({
  method: 'PRSN',
  person: {
    name: firstName,
    surename: lastName,
    countryId: 'RO',
    state: 'CJ',
    city: 'Cluj-Napoca',
    address: 'Strada Teilor 12',
    ...phone,
  },
  legal: word === 'client' ? company : undefined,
})

export const seededBilling = (state: State) =>
  new Map(clientsOnFile(state).map((client) => [client.id, billingOf(client)]))

export const seededBeneficiaries = (state: State) =>
  new Map<number, Beneficiary>(
    clientsOnFile(state).map(({ id, firstName, lastName }) => [
      id,
      { firstName: lastName, lastName: firstName, ssn: `290010100${id}` },
    ]),
  )
