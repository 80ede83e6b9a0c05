/*
 * Lets specialists see their clients, block or activate them, and read the history of those
 * changes. Nobody is stored as a client: the list is derived from the specialist's appointments,
 * and `findClient` uses it to refuse requests about other people. Blocking adds a change to a log
 * instead of overwriting a status, so the history can list each change with its reason.
 */
import type { AuditHistory } from '@/types/audit'
import type { ClinicDetails, ProviderClient } from '@/types/client'
import { meetingFor, meetingsOf } from '../appointments/records'
import { changesOf, clientChangesIn, isBlocked } from '../people/blocking'
import { nameOf, type Person } from '../people/person'
import { asSpecialist, personById } from '../people/records'
import { signedIn } from '../people/signedIn'
import { Refusal, routes } from '../server/routes'
import type { State } from '../server/state'

/** Clients who came through a partner clinic, by their ids. */
const clinicClients: Record<number, ClinicDetails> = {
  1200: { clinicCode: 'dasolin', remoteId: '5940012' },
  1203: { clinicCode: 'dasolin', remoteId: '5940377' },
}

/**
 * People without an entry in `clinicClients` get only their names, since spreading undefined adds
 * nothing.
 */
const detailsOf = ({ id, firstName, lastName }: Person): ClinicDetails => ({
  firstName,
  lastName,
  ...clinicClients[id],
})

/**
 * The filter keeps only meetings in which this person is the specialist, so that one attended in
 * another role doesn't count.
 */
const meetingsAt = (state: State, specialist: Person) =>
  meetingsOf(state, specialist.id).filter(({ specialistId }) => specialistId === specialist.id)

/** Everybody who has, or had, an appointment with the specialist. */
function clientsOf(state: State, specialist: Person): Person[] {
  // Meetings without a client add nothing, and the set reduces several meetings with one person to
  // a single id.
  const ids = new Set(meetingsAt(state, specialist).flatMap(({ clientId }) => clientId ?? []))
  return [...ids].map((id) => personById(state, id))
}

function findClient(state: State, specialist: Person, id: unknown): Person {
  // Ids from the path are strings and those from a body are numbers, so `Number` brings both to
  // one form.
  const client = clientsOf(state, specialist).find((person) => person.id === Number(id))
  if (!client) throw new Refusal({ errorMessage: 'This is none of your clients' })
  return client
}

export const clientRoutes = routes()

clientRoutes.get('/rest/v2/specialist/clients', signedIn, (c) => {
  const specialist = asSpecialist(c.var.user)
  const clients = clientsOf(c, specialist).map((client) => ({
    id: client.id,
    name: nameOf(client),
    status: isBlocked(c, specialist.id, client.id) ? 'Blocked' : 'Active',
    clinicDetails: detailsOf(client),
  }))
  return c.json<ProviderClient[]>(clients.sort((one, other) => one.name.localeCompare(other.name)))
})

clientRoutes.get('/rest/v2/appointment/:id/clientClinicDetails', signedIn, (c) => {
  const { clientId } = meetingFor(c, c.req.param('id'), c.var.user.id)
  // A meeting without a client gives an empty object.
  return c.json<ClinicDetails>(clientId ? detailsOf(personById(c, clientId)) : {})
})

clientRoutes.post('/rest/v2/specialist/manageCustomer', signedIn, async (c) => {
  const specialist = asSpecialist(c.var.user)
  const { id, status, name } = await c.req.json<{ id: number; status: string; name?: string }>()
  // Either premium or the admin role is enough; the refusal comes only when both are missing.
  if (!specialist.details.premium && !specialist.roles.isAdmin) {
    throw new Refusal({ translationKey: 'generic.thisActionNeedsPremium' })
  }
  // The reason arrives as `name` and is mandatory for activating too. A reason of only spaces
  // counts as empty.
  if (!name?.trim() || !['Block', 'Activate'].includes(status)) {
    throw new Refusal({ translationKey: 'generic.alertCompleteAllMandatory' })
  }
  // `findClient` throws while the new entry is being built, before `push` runs, so a refused
  // request leaves the log unchanged.
  clientChangesIn(c).push({
    specialistId: specialist.id,
    clientId: findClient(c, specialist, id).id,
    date: Date.now(),
    status: status === 'Block' ? 'Blocked' : 'Active',
    comment: name,
  })
  return c.json(true)
})

/** Lists when the specialist blocked and unblocked the client. */
clientRoutes.get('/rest/v2/specialist/auditForClient/:id', signedIn, (c) => {
  const specialist = asSpecialist(c.var.user)
  const client = findClient(c, specialist, c.req.param('id'))
  const theirs = meetingsAt(c, specialist).filter(({ clientId }) => clientId === client.id)
  // The earliest audit date over all meetings with this client. `findClient` above has already
  // made sure that there is at least one meeting.
  const since = Math.min(...theirs.flatMap(({ audit }) => audit.map(({ date }) => date)))
  const changes = changesOf(c, specialist.id, client.id).map(({ date, status, comment }) => ({
    date,
    status,
    comment,
    partnerName: nameOf(specialist),
  }))
  // The history opens with an active entry at that earliest date, which isn't in the log itself,
  // and the logged changes follow.
  return c.json<AuditHistory>({
    title: nameOf(client),
    auditList: [{ partnerName: 'Orvia', date: since, status: 'Active' }, ...changes],
  })
})
