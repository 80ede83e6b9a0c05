import { searchText } from '@/core/formats/text'
import { nameOf, photoOf } from '../../people/person'
import { personById } from '../../people/records'
import type { State } from '../../server/state'

/** The filters that the app sends. Each list has some of them. Dates are epoch milliseconds or ISO strings. */
export interface ListFilter {
  startDate?: number | string
  endDate?: number | string
  partner?: number | string | null
  invoiceID?: string
  text?: string
}

export const timeOf = (date: number | string) => new Date(date).getTime()

export const isWithin = ({ startDate, endDate }: ListFilter, date: number) =>
  (!startDate || date >= timeOf(startDate)) && (!endDate || date <= timeOf(endDate))

export const isWith = ({ partner }: ListFilter, personId?: number) => !partner || Number(partner) === personId

/** Tells whether one of the texts contains `part`, ignoring case and accents. An empty part matches everything. */
export const holds = (texts: (string | undefined)[], part = '') =>
  texts.some((text = '') => searchText(text).includes(searchText(part)))

export const newestFirst = (one: { date: number }, other: { date: number }) => other.date - one.date

/** Returns a person's name and photo for a list of invoices. Without an id, returns the name of the platform. */
export function partnerOf(state: State, personId?: number) {
  const person = personId ? personById(state, personId) : undefined
  return { partner: person ? nameOf(person) : 'Orvia', photoPath: person ? photoOf(person) : '' }
}
