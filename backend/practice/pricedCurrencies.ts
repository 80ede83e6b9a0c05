import { isOpenOffer } from '../appointments/meeting'
import { deleteOffer, meetingsOf } from '../appointments/records'
import type { State } from '../server/state'
import type { Owner } from './owner'

const offersOutside = (state: State, { person }: Owner, currencies: string[]) =>
  meetingsOf(state, person.id).filter(
    (meeting) => isOpenOffer(meeting) && !currencies.includes(meeting.currency),
  )

const currenciesInUse = ({ practice }: Owner) =>
  [
    practice,
    ...practice.week.weekdays.flatMap(({ checked, range }) => (checked ? range : [])),
    ...practice.paidChat.offers.filter(({ isActive }) => isActive),
  ].map(({ currency = '' }) => currency)

/**
 * Whether the specialist sells anything in a currency that isn't in `currencies`. Clients who are still signing up as
 * specialists sell nothing yet.
 */
export function isPricedOutside(state: State, owner: Owner, currencies: string[]): boolean {
  if (!owner.person.practice) return false
  return (
    currenciesInUse(owner).some((currency) => !currencies.includes(currency)) ||
    offersOutside(state, owner, currencies).length > 0
  )
}

/**
 * Sets the currencies in which a specialist can charge clients. `held` are the currencies of the specialist's bank
 * accounts, `offered` all currencies of the country. Services that have a price in another currency are no longer sold.
 */
export function keepCurrencies(
  state: State,
  owner: Owner,
  { offered, held }: Record<'offered' | 'held', string[]>,
): void {
  const { practice } = owner
  for (const offer of offersOutside(state, owner, offered))
    deleteOffer(state, offer, { comment: 'Its currency is no longer accepted' })
  if (!offered.includes(practice.currency)) practice.currency = held[0]!
  // Existing prices may stay in any currency of the practice's country, even without a bank account in that currency.
  const kept = currenciesInUse(owner).filter((code) => offered.includes(code))
  practice.currencies = [...new Set([practice.currency, ...held, ...kept])]

  const isLost = ({ currency = '' }) => !practice.currencies.includes(currency)
  for (const offer of practice.paidChat.offers.filter(isLost)) {
    Object.assign(offer, { isActive: false, currency: practice.currency })
  }
  for (const weekday of practice.week.weekdays) {
    for (const range of weekday.range.filter(isLost)) {
      weekday.checked = false
      range.currency = practice.currency
    }
  }
}
