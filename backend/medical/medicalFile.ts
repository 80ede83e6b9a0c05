/*
 * Lists the appointments with notes, for clients and for specialists. Both routes take the sorted
 * appointments from `recordedIn`, keep those of the signed-in user, turn them into rows and filter
 * these by the query. `pageOf` comes last, because cutting the page before filtering would leave
 * gaps in pages and hide matches further down.
 */
import { searchText } from '@/core/formats/text'
import type { MedicalFileRow } from '@/types/medicalRecord'
import type { Meeting } from '../appointments/meeting'
import { meetingsIn } from '../appointments/records'
import { beneficiariesIn } from '../billing/records'
import { specialities } from '../catalogs/fields'
import { nameOf } from '../people/person'
import { personById } from '../people/records'
import { signedIn } from '../people/signedIn'
import { routes, type Call } from '../server/routes'
import type { State } from '../server/state'
import { consultationsIn, type MedicalMeeting } from './records'

export const medicalFileRoutes = routes()

/** The appointments that have notes, the newest first. */
const recordedIn = (state: State) =>
  meetingsIn(state)
    .filter((meeting): meeting is MedicalMeeting => consultationsIn(state).has(meeting.id))
    .sort((one, other) => other.startDate - one.startDate)

const rowOf = ({ id, startDate }: Meeting) => ({ id, appUUID: id, date: startDate })

function pageOf(c: Call, rows: MedicalFileRow[]) {
  // A missing, zero or unreadable size becomes 25. Pages count from 0, so page 1 holds the rows
  // from 25 to 49, and a page past the end is empty.
  const size = Number(c.req.query('pageSize')) || 25
  const first = size * (Number(c.req.query('pageNumber')) || 0)
  return rows.slice(first, first + size)
}

medicalFileRoutes.get('/api/medical-service/customer/medicalDataGrid', signedIn, (c) => {
  const { specialityId, type } = c.req.query()
  const rows = recordedIn(c)
    .filter(({ clientId }) => clientId === c.var.user.id)
    .map((meeting) => {
      // Only the first speciality counts. Without one, the row's `specialityId` is undefined: it
      // appears in the unfiltered list, but under no speciality.
      const main = personById(c, meeting.specialistId).practice?.specialities[0]
      return {
        ...rowOf(meeting),
        specialityId: specialities.find(({ code }) => code === main)?.id,
        type: meeting.sessionTypeCode.endsWith('Offline') ? 'offline' : 'online',
      }
    })
    .filter(
      (row) => (!specialityId || row.specialityId === Number(specialityId)) && (!type || row.type === type),
    )
  return c.json(pageOf(c, rows))
})

medicalFileRoutes.get('/api/medical-service/specialist/medicalDataGrid', signedIn, (c) => {
  // An empty or missing filter matches each row, since any text includes "". The default for
  // `text` lets rows without an SSN pass that case too.
  const matches = (filter: string, text = '') =>
    searchText(text).includes(searchText(c.req.query(filter) ?? ''))
  // The SSN in the client's own data goes before the one of the beneficiary stored under the
  // client's id.
  const rows = recordedIn(c)
    .filter(({ specialistId }) => specialistId === c.var.user.id)
    .map((meeting) => ({
      ...rowOf(meeting),
      clientName: nameOf(personById(c, meeting.clientId)),
      ssn: personById(c, meeting.clientId).personal?.ssn || beneficiariesIn(c).get(meeting.clientId)?.ssn,
    }))
    .filter(({ clientName, ssn }) => matches('clientName', clientName) && matches('ssn', ssn))
  return c.json(pageOf(c, rows))
})
