/*
 * Wraps the server calls of the appointment dialogs, so that the dialogs need to know neither
 * paths nor body formats. Documents and review requests are sent as form data, notes and
 * validation codes as plain objects. The loading functions return what `get` gives them, and notes
 * may be null.
 */
import { apiPath } from '@/core/requests/apiPath'
import { get, post, uploadTimeout } from '@/core/requests/services'
import type { AppointmentDocument, AppointmentNote, TeamNotes } from '@/types/appointmentNotes'

function formOf(fields: Record<string, string | File>): FormData {
  const form = new FormData()
  for (const [name, value] of Object.entries(fields)) form.append(name, value)
  return form
}

export const getDocuments = (appID: string) =>
  get<AppointmentDocument[]>('PEMIX_V2', apiPath`/appointment/${appID}/appDocs`)

/**
 * The empty `id` is sent with each new document. The timeout is worked out from the file rather
 * than left at the default.
 */
export const addDocument = (fields: { appID: string; name: string; comments: string; file: File }) =>
  post('PEMIX_V2', '/appointment/action/addDocumentToAppointment', formOf({ id: '', ...fields }), {
    timeout: uploadTimeout(fields.file),
  })

export const getPrivateNote = (appID: string) =>
  get<AppointmentNote | null>('PEMIX_V2', apiPath`/appointment/${appID}/personalNotes`)

export const getTeamNotes = (appID: string) =>
  get<TeamNotes | null>('PEMIX_V2', apiPath`/appointment/${appID}/teamNotes`)

export type NoteAction = 'updatePrivateNotes' | 'updateTeamTasks'

/**
 * The server gets a numeric id: "7" becomes 7, while a missing or non-numeric id becomes 0, as
 * when no note was loaded.
 */
export const saveNote = (action: NoteAction, appID: string, { id, comments }: AppointmentNote) =>
  post('PEMIX_V2', `/appointment/action/${action}`, { id: Number(id) || 0, appID, comments })

export const requestReview = (
  role: string,
  fields: Record<'comments' | 'clientID' | 'appUUID' | 'location', string>,
) => post('PEMIX_V2', apiPath`/user/${role}/sendMessage`, formOf(fields))

/** Shows no notice for a wrong code (status 400), since the dialog shows this error itself. */
export const validateOfflineSession = (id: string, code: string) =>
  post(
    'PEMIX_V2',
    '/appointment/action/validateOfflineSession',
    { id, data: code },
    { suppressNotifyErrors: [400] },
  )
