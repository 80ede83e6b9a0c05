import type { LegalBillingDetails, PersonBillingDetails } from '@/types/billing'
import type { BookingClientDetails } from '@/types/booking'
import { cityName, countryName } from '../catalogs/places'
import { nameOf, type Person } from '../people/person'
import { remember, type State } from '../server/state'
import { seededBeneficiaries, seededBilling } from './seed'

/** Both by the client's id. */
export const billingIn = remember(seededBilling)
export const beneficiariesIn = remember(seededBeneficiaries)

/** The details as the booking page reads them, by their place in a list. */
export function billingLinesOf(state: State, client: Person) {
  const { method = 'PRSN', person, legal } = billingIn(state).get(client.id) ?? {}
  return {
    billingMethod: method,
    personDetails: person ? personLines(person) : [nameOf(client)],
    companyDetails: legal ? companyLines(legal) : [],
  } satisfies BookingClientDetails
}

function personLines(person: PersonBillingDetails): string[] {
  const {
    name,
    surename,
    countryId = '',
    address,
    city = '',
    state,
    zipCode,
    phoneCountryCode,
    phoneNumber,
  } = person
  const place = [countryName(countryId), address, cityName(city), state, zipCode]
  return [`${name} ${surename}`, ...place, phoneCountryCode, phoneNumber].map((line) => line ?? '')
}

function companyLines(legal: LegalBillingDetails): string[] {
  const { company, clientLegalCountryID = '', address, city = '', zipCode, registrationNo, taxID } = legal
  // The address stands twice: once to be shown, once for the card provider.
  const place = [countryName(clientLegalCountryID), address, cityName(city), address, zipCode]
  const papers = [legal.bankName, legal.bankAccount, registrationNo, taxID]
  return [company, ...place, ...papers, legal.phoneNumber].map((line) => line ?? '')
}
