/*
 * Gathers what the back end holds about one person into a single object, which the download route
 * turns into JSON. Each subject's reader supplies its part; where a reader returns everybody's
 * records, they are narrowed here by the person's id. Records listed field by field go through
 * pick, so a field added to them later stays out until it is named here. In appointments and
 * messages, the people on both sides appear by name instead of by id.
 */
import { meetingsOf } from '../appointments/records'
import { notesIn } from '../appointments/papers/records'
import { benefitsOf } from '../benefits/records'
import { beneficiariesIn, billingIn } from '../billing/records'
import { documentsOwnedBy } from '../health/documents'
import { healthOf } from '../health/records'
import { settingsOf } from '../health/settings'
import { ledgerIn } from '../invoices/ledger'
import { matchingsIn } from '../matching/seed'
import { consultationsIn } from '../medical/records'
import { messagesIn } from '../messages/records'
import { ordersIn } from '../money/orders'
import { nameOf, type Person } from '../people/person'
import { personById } from '../people/records'
import { runsIn } from '../scales/runs'
import type { State } from '../server/state'
import { creditsOf } from '../wallet/records'

/** Exports only some fields of a record. The others may hold secrets, or what somebody else has written in private. */
const pick = <Item, Field extends keyof Item>(item: Item, ...fields: Field[]) =>
  Object.fromEntries(fields.map((field) => [field, item[field]]))

/** Collects a person's data from many parts of the back end, for the file that the person can download. */
export function exportOf(state: State, person: Person) {
  const { id } = person
  // An absent id is handed back without a lookup, and an undefined result later drops out of the
  // JSON.
  const name = (personId?: number) => personId && nameOf(personById(state, personId))

  // Order matters among the spreads, because a later key replaces an earlier one of the same name.
  // Keys of person.personal win over the picked fields, and the keys that healthOf returns land at
  // the top level, where settings, documents and the rest below would replace namesakes.
  return {
    personal: {
      ...pick(person, 'firstName', 'lastName', 'email', 'home', 'contact', 'timezone', 'preferences'),
      ...person.personal,
    },
    ...healthOf(state, id),
    settings: settingsOf(state, person),
    documents: documentsOwnedBy(state, id),
    practice: person.practice ?? person.draftPractice,
    billing: billingIn(state).get(id),
    beneficiary: beneficiariesIn(state).get(id),
    matching: matchingsIn(state).get(id),
    tests: [...runsIn(state).values()].filter(({ personId }) => personId === id),
    credits: creditsOf(state, id),
    benefits: benefitsOf(state, id),
    appointments: meetingsOf(state, id).map((meeting) => ({
      ...pick(meeting, 'id', 'title', 'status', 'startDate', 'endDate', 'price', 'currency'),
      specialist: name(meeting.specialistId),
      client: name(meeting.clientId),
      // A medical record is the client's data, not the specialist's.
      consultation: meeting.clientId === id ? consultationsIn(state).get(meeting.id) : undefined,
    })),
    appointmentNotes: notesIn(state).filter(({ authorId }) => authorId === id),
    messages: messagesIn(state)
      .filter(({ from, to }) => from === id || to === id)
      .map(({ from, to, date, text }) => ({ from: name(from), to: name(to), date, text })),
    orders: ordersIn(state)
      .filter(({ buyerId }) => buyerId === id)
      .map((order) => pick(order, 'id', 'title', 'price', 'currency', 'payment', 'status', 'createdAt')),
    invoices: ledgerIn(state)
      .filter(({ issuer, recipient }) => issuer.id === id || recipient.id === id)
      .map((invoice) => pick(invoice, 'number', 'date', 'lines', 'total', 'currency')),
  }
}
