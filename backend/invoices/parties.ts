/*
 * Billing details from an order, a client's stored record or a specialist's practice are turned
 * into the name and address lines of an invoice. `clientParty` and `specialistParty` only choose
 * the details, and `partyOf` does the formatting and fills gaps from the person's account.
 */
import type { LegalBillingDetails, PersonBillingDetails } from '@/types/billing'
import type { BillingMethod } from '@/types/booking'
import { billingIn } from '../billing/records'
import { cityName, countryName } from '../catalogs/places'
import { nameOf } from '../people/person'
import { personById } from '../people/records'
import type { State } from '../server/state'
import type { Party } from './invoice'

export type BilledTo = PersonBillingDetails & LegalBillingDetails

export const platform: Party = {
  name: 'Orvia Health SRL',
  details: ['Strada Exemplu 1, Sector 1, Romania', 'Tax ID RO10000001', 'Registration J40/100/2020'],
}

function partyOf(state: State, id: number, billed: BilledTo = {}): Party {
  const { company, name, surename, address, city = '', zipCode, taxID, registrationNo } = billed
  const country = billed.countryId ?? billed.clientLegalCountryID
  const person = personById(state, id)
  // Missing parts are dropped before joining, so an address without a postcode leaves no double
  // comma.
  const place = [address, cityName(city), zipCode, country && countryName(country)].filter(Boolean).join(', ')
  // A company's name wins over a person's. If neither is given, the joined name is a single space,
  // which `trim` empties, and the name of the account is used.
  return {
    id,
    taxID,
    timezone: person.timezone,
    name: company || [name, surename].join(' ').trim() || nameOf(person),
    details: [place, taxID && `Tax ID ${taxID}`, registrationNo && `Registration ${registrationNo}`].filter(
      (line): line is string => !!line,
    ),
  }
}

/**
 * The client as the recipient of an invoice. `billed` contains the details from the order, or tells whether to use the
 * client's stored details as a person or as a company.
 */
export function clientParty(state: State, id: number, billed: BilledTo | BillingMethod = 'PRSN'): Party {
  if (typeof billed === 'object') return partyOf(state, id, billed)
  // If nothing is stored, `partyOf` falls back to its empty default and the account's name.
  const { person, legal } = billingIn(state).get(id) ?? {}
  return partyOf(state, id, billed === 'LGL' ? legal : person)
}

export function specialistParty(state: State, id: number): Party {
  const billing = personById(state, id).practice?.billing
  // The country is renamed because `partyOf` doesn't read `legalCountryID`.
  return partyOf(state, id, { ...billing, countryId: billing?.legalCountryID })
}
