/*
 * Serves the notes and documents that belong to an appointment, one by one or together as a zip
 * file. Each handler first passes the id through `meetingFor`, so only the two parties get any
 * further. Notes are found by meeting, author and kind. A document record holds just the
 * description and a `fileId`; the file itself is kept by `storeFile` and fetched with `fileFor`.
 */
import type { AppointmentDocument, TeamNotes } from '@/types/appointmentNotes'
import { fileReply } from '../../files/replies'
import { fileFor, storeFile } from '../../files/store'
import { makeZip } from '../../files/zip'
import { nameOf } from '../../people/person'
import { personById } from '../../people/records'
import { signedIn } from '../../people/signedIn'
import { Refusal, routes } from '../../server/routes'
import { historyOf } from '../history'
import { partiesOf } from '../meeting'
import { meetingFor } from '../records'
import { documentsIn, documentsOf, noteOf, notesIn, type Note } from './records'

export const paperRoutes = routes()

/**
 * Leaves out the author and the meeting. A missing note stays undefined, which each caller has to
 * allow for.
 */
const told = (note?: Note) => note && { id: note.id, comments: note.comments }

paperRoutes.get('/rest/v2/appointment/:id/personalNotes', signedIn, (c) => {
  const { id } = meetingFor(c, c.req.param('id'), c.var.user.id)
  // JSON has no undefined, so a missing note is sent as null.
  return c.json(told(noteOf(c, id, c.var.user.id, 'private')) ?? null)
})

paperRoutes.get('/rest/v2/appointment/:id/teamNotes', signedIn, (c) => {
  const meeting = meetingFor(c, c.req.param('id'), c.var.user.id)
  // Without a client there is no other party. `otherId` is then undefined, matches no note, and
  // `teamTasks` is left out of the reply.
  const otherId = partiesOf(meeting).find((id) => id !== c.var.user.id)
  return c.json<TeamNotes>({
    personalTasks: told(noteOf(c, meeting.id, c.var.user.id, 'team')),
    teamTasks: told(noteOf(c, meeting.id, otherId, 'team')),
  })
})

// Both paths share one handler and differ only in the kind of note they write.
for (const [action, kind] of [
  ['updatePrivateNotes', 'private'],
  ['updateTeamTasks', 'team'],
] as const) {
  paperRoutes.post(`/rest/v2/appointment/action/${action}`, signedIn, async (c) => {
    const authorId = c.var.user.id
    // Leaving out `comments` empties the note but keeps its record.
    const { appID, comments = '' } = await c.req.json<{ appID: string; comments?: string }>()
    const { id: meetingId } = meetingFor(c, appID, authorId)
    const note = noteOf(c, meetingId, authorId, kind)
    // Changing the existing note in place keeps to one note per author and kind. New ids come from
    // the list's length, so they stay unique only while no note is ever removed: after the three
    // sample notes, the next is 4.
    if (note) note.comments = comments
    else notesIn(c).push({ id: notesIn(c).length + 1, meetingId, authorId, kind, comments })
    return c.json({})
  })
}

paperRoutes.get('/rest/v2/appointment/:id/appDocs', signedIn, (c) => {
  const { id } = meetingFor(c, c.req.param('id'), c.var.user.id)
  // `name` is the title the sender typed, while `fileName` is the name of the stored file.
  return c.json<AppointmentDocument[]>(
    documentsOf(c, id).map(({ fileId, senderId, name, comments, uploadDate }) => ({
      id: fileId,
      docID: fileId,
      name,
      fileName: fileFor(c, fileId, c.var.user.id).name,
      uploadDate,
      comments,
      owner: nameOf(personById(c, senderId)),
    })),
  )
})

paperRoutes.post('/rest/v2/appointment/action/addDocumentToAppointment', signedIn, async (c) => {
  const { appID, name = '', comments = '', file } = await c.req.parseBody()
  const meeting = meetingFor(c, String(appID), c.var.user.id)
  // A form field holds text or a file, so a missing or plain text `file` is refused here, before
  // anything is stored.
  if (typeof file !== 'object') throw new Refusal({ errorMessage: 'The file is missing' })
  documentsIn(c).push({
    meetingId: meeting.id,
    senderId: c.var.user.id,
    fileId: storeFile(c, file, partiesOf(meeting)).id,
    name: String(name),
    comments: String(comments),
    uploadDate: Date.now(),
  })
  return c.json({})
})

/**
 * A zip file with the history, the documents, and the notes that the user may read. The notes are text files, so that
 * no browser runs their HTML.
 */
paperRoutes.get('/rest/v2/appointment/:id/download', signedIn, async (c) => {
  const readerId = c.var.user.id
  const meeting = meetingFor(c, c.req.param('id'), readerId)
  // `join` writes a missing comment as an empty string, so each entry still has four columns
  // separated by tabs.
  const history = historyOf(c, meeting).auditList.map(({ date, partnerName, status, comment }) =>
    [new Date(date).toISOString(), partnerName, status, comment].join('\t'),
  )
  // Team notes by either party go in, but private ones only if the reader wrote them.
  const notes = notesIn(c)
    .filter(
      ({ meetingId, kind, authorId }) =>
        meetingId === meeting.id && (kind === 'team' || authorId === readerId),
    )
    .map(
      ({ comments, kind, authorId }) =>
        new File([comments], `${kind} notes, ${nameOf(personById(c, authorId))}.txt`),
    )
  // The id in front keeps two documents with the same file name apart: file 7 becomes `7
  // questions.txt`. A file's name can't be changed, so a new `File` wraps the old one.
  const files = documentsOf(c, meeting.id).map(({ fileId }) => {
    const file = fileFor(c, fileId, readerId)
    return new File([file], `${fileId} ${file.name}`)
  })
  return fileReply(
    await makeZip(`${meeting.id}.zip`, [new File([history.join('\n')], 'history.txt'), ...notes, ...files]),
  )
})
