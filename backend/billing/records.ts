import type { LegalBillingDetails, PersonBillingDetails } from '@/types/billing'
import type { BookingClientDetails } from '@/types/booking'
import { cityName, countryName } from '../catalogs/places'
import { nameOf, type Person } from '../people/person'
import { remember, type State } from '../server/state'
import { seededBeneficiaries, seededBilling } from './seed'

/** Clients' billing details, by the client's id. */
export const billingIn = remember(seededBilling)

/** The person named on a client's medical documents, by the client's id. */
export const beneficiariesIn = remember(seededBeneficiaries)

/**
 * Returns the billing details as lists of texts, such as the name, country and address. The booking page finds each
 * text by its position in the list.
 */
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
  // The booking page reads the address at two positions of this list, so the list contains the address twice.
  const place = [countryName(clientLegalCountryID), address, cityName(city), address, zipCode]
  const papers = [legal.bankName, legal.bankAccount, registrationNo, taxID]
  return [company, ...place, ...papers, legal.phoneNumber].map((line) => line ?? '')
}
