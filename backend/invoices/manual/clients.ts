/*
 * This code decides whom a specialist may invoice and stores the clients who are added just for
 * that. `invoicedClients` gathers the permitted people, and the lookups by id go through
 * `invoicedClient`, which refuses anybody else. An instant client consists of a person in
 * `peopleIn`, an entry in `keepersIn` and details in `billingIn`, all under the same id.
 * `saveInstantClient` writes all three, both for the route and for the sample data.
 */
import { isValidEmail } from '@/core/formats/email'
import type { Partner } from '@/types/client'
import type { ClientBillingSummary, InstantClient } from '@/types/invoice'
import { meetingsOf } from '../../appointments/records'
import { billingIn, billingLinesOf } from '../../billing/records'
import { nameOf, type Person } from '../../people/person'
import { asSpecialist, peopleIn, personById } from '../../people/records'
import { newPerson } from '../../people/seed/newPerson'
import { signedIn } from '../../people/signedIn'
import { Refusal, routes } from '../../server/routes'
import { remember, type State } from '../../server/state'
import { issuedBy } from '../ledger'

export const invoicedClientRoutes = routes()

/**
 * Instant clients have no login, and only one specialist knows them. The map's keys are the clients' ids, and its
 * values the specialists' ids.
 */
const keepersIn = remember(() => new Map<number, number>())

const isInstant = (state: State, { id }: Person) => keepersIn(state).has(id)

/**
 * The people with whom the specialist has appointments, and those whom the specialist has invoiced or added for an
 * invoice.
 */
function invoicedClients(state: State, specialistId: number): Person[] {
  const known = new Set([
    ...meetingsOf(state, specialistId).map(({ clientId }) => clientId),
    ...issuedBy(state, specialistId).map(({ recipient }) => recipient.id),
  ])
  // Filtering the people, rather than mapping the ids, returns each person once even if they have
  // both appointments and invoices. The specialist's own id is left out although it may be among
  // the known ones.
  return peopleIn(state).filter(
    ({ id }) => id !== specialistId && (known.has(id) || keepersIn(state).get(id) === specialistId),
  )
}

export function invoicedClient(state: State, specialistId: number, id: unknown, instant: boolean): Person {
  // The id can come from a path as text or from a JSON body as a number. Text such as "abc"
  // becomes NaN, which equals no id, and so leads to the refusal.
  const client = invoicedClients(state, specialistId).find((person) => person.id === Number(id))
  // The caller must ask for the right kind of client. An instant client requested as an ordinary
  // one is refused, and the other way round.
  if (!client || isInstant(state, client) !== instant) {
    throw new Refusal({ errorMessage: 'This is none of your clients' })
  }
  return client
}

export function summaryOf(state: State, client: Person): ClientBillingSummary {
  const { personDetails, companyDetails } = billingLinesOf(state, client)
  // An instant client saved with a company alone still has a person record, with the company's
  // name as the first name. Its personal lines are emptied so that `saveManualInvoice` refuses to
  // bill it as a person.
  const isCompanyAlone = isInstant(state, client) && !billingIn(state).get(client.id)?.person
  // Empty lines and repetitions are dropped and the order is kept: "Ana", "", "Ana" becomes just
  // "Ana".
  const tidied = (lines: string[]) => [...new Set(lines.filter(Boolean))]
  return {
    personDetails: isCompanyAlone ? [] : tidied(personDetails),
    companyDetails: tidied(companyDetails),
  }
}

function addInstantClient(state: State, specialistId: number, email: string): Person {
  if (!isValidEmail(email)) throw new Refusal({ translationKey: 'generic.invalidEmail' })
  // The comparison is exact, so the caller passes the address in lower case. Only this
  // specialist's clients are searched; another specialist may have a client with the same address.
  if (invoicedClients(state, specialistId).some((client) => client.email === email)) {
    throw new Refusal({ errorMessage: 'You have a client with this address already' })
  }
  // The first client gets 700001, the second 700002. The ids stay unique only as long as no entry
  // is removed from `keepersIn`. The client starts with the specialist's time zone.
  const client = newPerson({
    id: 700_001 + keepersIn(state).size,
    name: '',
    email,
    password: undefined,
    timezone: personById(state, specialistId).timezone,
  })
  peopleIn(state).push(client)
  keepersIn(state).set(client.id, specialistId)
  return client
}

/** Adds or changes a client who has no login, and returns the client's id. */
export function saveInstantClient(state: State, specialistId: number, sent: InstantClient): number {
  const { id, email = '', person, legal } = sent
  if (!person?.name && !legal?.company) {
    throw new Refusal({ translationKey: 'customer.clientProfile.alertMandatryFieldsPerson' })
  }
  // With an id, `email` is ignored and the stored address stays. Without one, a new client is
  // added, after the check above has made sure that there is a name to store.
  const client = id
    ? invoicedClient(state, specialistId, id, true)
    : addInstantClient(state, specialistId, email.toLowerCase())
  client.firstName = person?.name || legal?.company || ''
  client.lastName = person?.surename ?? ''
  // This replaces the whole billing record, so an edit has to send both parts again: leaving out
  // `legal` deletes the company's details. If both are sent, the company's become the default
  // method.
  billingIn(state).set(client.id, {
    method: legal ? 'LGL' : 'PRSN',
    person: person ?? undefined,
    legal: legal ?? undefined,
  })
  return client.id
}

invoicedClientRoutes.get('/rest/v2/specialist/invoicedClients', signedIn, (c) =>
  c.json<Partner[]>(
    invoicedClients(c, asSpecialist(c.var.user).id)
      .map((client) => ({ id: client.id, name: nameOf(client), instant: isInstant(c, client) }))
      .sort((one, other) => one.name.localeCompare(other.name)),
  ),
)

// The two paths differ only in the kind of client they accept, so they share one handler.
for (const [kind, instant] of Object.entries({ userDetails: false, instantUserDetails: true })) {
  invoicedClientRoutes.get(`/rest/v2/client/billingInfo/${kind}/:id`, signedIn, (c) =>
    c.json(summaryOf(c, invoicedClient(c, asSpecialist(c.var.user).id, c.req.param('id'), instant))),
  )
}

invoicedClientRoutes.get('/rest/v2/client/billingInfo/instantUser/:id', signedIn, (c) => {
  const { id, email } = invoicedClient(c, c.var.user.id, c.req.param('id'), true)
  // Missing parts are sent as null, so the fields are present in the JSON even if nothing is
  // stored.
  const { person = null, legal = null } = billingIn(c).get(id) ?? {}
  return c.json<InstantClient>({ id, email, person, legal })
})

invoicedClientRoutes.post('/rest/v2/specialist/addOrUpdateNewInstantUser', signedIn, async (c) =>
  c.json(saveInstantClient(c, asSpecialist(c.var.user).id, await c.req.json())),
)
