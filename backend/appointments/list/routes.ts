/*
 * Answers a signed-in user's read requests about their appointments; nothing here changes a
 * meeting. The two list routes run through `rowsOf`, which narrows what `listOf` has picked and
 * sorted for the role, then turns each meeting into a row. The summary of coming appointments uses
 * `listOf` directly. Routes for a single appointment start with `meetingFor`, which refuses anyone
 * who isn't a party to it.
 */
import type { AppointmentFilter } from '@/types/appointment'
import type { Partner } from '@/types/client'
import { nameOf } from '../../people/person'
import { personById } from '../../people/records'
import { signedIn } from '../../people/signedIn'
import { routes } from '../../server/routes'
import type { State } from '../../server/state'
import { historyOf } from '../history'
import { isOver, partiesOf, type Meeting } from '../meeting'
import { childrenOf, meetingFor, meetingsOf } from '../records'
import { rowOf } from './rows'

export const listRoutes = routes()

/**
 * Specialists see a group meeting as one row, and get its participants by asking with `parentId`. To participants, the
 * group meeting looks like an individual appointment.
 */
function listOf(state: State, userId: number, role: string | undefined, parentId?: string): Meeting[] {
  // For `prov`, `parentId` must match exactly, so leaving it out hides the participants' places.
  // With the sample data, the specialist first gets `group` alone, and its three places by asking
  // with `group`. Any other role is treated as a client.
  return meetingsOf(state, userId)
    .filter(({ status }) => status !== 'DELETED')
    .filter((meeting) =>
      role === 'prov'
        ? meeting.specialistId === userId && meeting.parentId === parentId
        : meeting.clientId === userId && (!parentId || meeting.parentId === parentId),
    )
    .sort((one, other) => one.startDate - other.startDate)
}

function rowsOf(state: State, userId: number, role: string, filter: AppointmentFilter) {
  const { startDate = 0, endDate = Infinity, partner, parentUuid, ascending } = filter
  // A group meeting's own record has no client, so its children are searched too. That way a
  // specialist who filters by a participant still finds the group.
  const isWithPartner = (meeting: Meeting) =>
    [meeting, ...childrenOf(state, meeting)].flatMap(partiesOf).includes(Number(partner))
  // With `parentUuid`, the dates and the partner are ignored. Otherwise a meeting already running
  // at `startDate` is kept, because its end is compared.
  const meetings = listOf(state, userId, role, parentUuid).filter(
    (meeting) =>
      parentUuid ||
      (meeting.endDate > startDate && meeting.startDate <= endDate && (!partner || isWithPartner(meeting))),
  )
  // The app sends `ascending` only for the list of upcoming appointments, so past ones are left out.
  return (ascending ? meetings.filter(isAhead) : meetings.reverse()).map((one) => rowOf(state, one, userId))
}

/**
 * A meeting in progress still counts as ahead, but a cancelled one doesn't, whatever its date.
 */
const isAhead = (meeting: Meeting) => !isOver(meeting)

listRoutes.post('/rest/v2/client/getMyAppointments', signedIn, async (c) => {
  const rows = rowsOf(c, c.var.user.id, 'cust', await c.req.json())
  // Paging comes after filtering and sorting: offset 10 and count 5 give rows 10 to 14, counted
  // from 0. A missing or zero count returns all the rest.
  const offset = Number(c.req.query('offset')) || 0
  return c.json(rows.slice(offset, offset + (Number(c.req.query('count')) || Infinity)))
})

listRoutes.post('/rest/v2/specialist/getAllAppointments', signedIn, async (c) =>
  c.json(rowsOf(c, c.var.user.id, 'prov', await c.req.json())),
)

listRoutes.get('/rest/v2/appointment/info/:role/nextRelevantAppointments', signedIn, (c) => {
  // Open offers without a client are left out, but a group meeting counts once it has a
  // participant.
  const ahead = listOf(c, c.var.user.id, c.req.param('role')).filter(
    (meeting) => isAhead(meeting) && (meeting.clientId || childrenOf(c, meeting).length),
  )
  // The list is sorted by start, so this finds the earliest one.
  const startable = ahead.find(
    ({ status, sessionTypeCode }) => ['READY', 'STARTED'].includes(status) && sessionTypeCode !== 'Offline',
  )
  return c.json({ count: ahead.length, isStartable: !!startable, appUuid: startable?.id ?? null })
})

listRoutes.get('/rest/v2/user/details/partners', signedIn, (c) => {
  // `partiesOf` includes the user too, hence the removal below. The set keeps one entry for a
  // partner met many times.
  const ids = new Set(meetingsOf(c, c.var.user.id).flatMap(partiesOf))
  ids.delete(c.var.user.id)
  const partners = [...ids].map((id) => ({ id, name: nameOf(personById(c, id)) }))
  return c.json<Partner[]>(partners.sort((one, other) => one.name.localeCompare(other.name)))
})

listRoutes.get('/rest/v2/appointment/:id/isMedical', signedIn, (c) => {
  const { specialistId } = meetingFor(c, c.req.param('id'), c.var.user.id)
  return c.json(personById(c, specialistId).practice?.domain === 'MEDICAL')
})

listRoutes.get('/rest/v2/appointment/:id/audit', signedIn, (c) =>
  c.json(historyOf(c, meetingFor(c, c.req.param('id'), c.var.user.id))),
)
