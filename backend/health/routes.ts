/*
 * Reads and changes the health record of the user who is signed in. The record is always looked up
 * by `c.var.user.id`, so an id in a request can only pick an entry within the user's own record.
 * Habits and links are replaced as a whole, whereas medical entries and notes are changed one by
 * one.
 */
import type { JournalNote, ListChange, MedicalEntry, MedicalTabChanges } from '@/types/clientProfile'
import { signedIn } from '../people/signedIn'
import { Refusal, routes } from '../server/routes'
import type { State } from '../server/state'
import { healthOf, newId } from './records'

export const healthRoutes = routes()

const lists = {
  '/api/medical-service/social': 'habits',
  '/rest/v2/client/loadSocialTab': 'links',
  '/rest/v2/client/loadAffectionsTab': 'affections',
  '/rest/v2/client/loadTreatmentsTab': 'treatments',
  '/rest/v2/journalNote/all': 'journal',
} as const

for (const [path, part] of Object.entries(lists)) {
  // `healthOf` creates an empty record when there is none, so a new client gets `{}` or `[]` here,
  // not an error.
  healthRoutes.get(path, signedIn, (c) => c.json(healthOf(c, c.var.user.id)[part]))
}

healthRoutes.post('/api/medical-service/social', signedIn, async (c) => {
  healthOf(c, c.var.user.id).habits = await c.req.json()
  return c.json(true)
})

healthRoutes.post('/rest/v2/client/saveTabSocial', signedIn, async (c) => {
  healthOf(c, c.var.user.id).links = await c.req.json()
  return c.json(true)
})

healthRoutes.post('/rest/v2/client/saveTabMedicalFile', signedIn, async (c) => {
  const { affections, treatments } = await c.req.json<MedicalTabChanges>()
  const health = healthOf(c, c.var.user.id)
  // Both lists are computed before either is assigned. If `changed` refuses the treatments, the
  // affections stay as they were, too.
  Object.assign(health, {
    affections: changed(c, health.affections, affections),
    treatments: changed(c, health.treatments, treatments),
  })
  return c.json(true)
})

/**
 * Returns a new list and leaves `list` untouched. The id -1 marks a new entry. For example, with
 * the entries 1 and 2, deleting 1 and editing 2 and -1 gives the edited 2, followed by the new
 * entry under an id from `newId`. If an entry is both deleted and edited, the deletion wins.
 */
function changed<Entry extends MedicalEntry>(
  state: State,
  list: Entry[],
  change: ListChange<Entry>,
): Entry[] {
  const { deleted, edited } = change
  // An edit of an unknown id is refused before any new id is used up. Unknown ids in `deleted` are
  // simply ignored.
  if (edited.some(({ id }) => id !== -1 && !list.some((entry) => entry.id === id))) {
    throw new Refusal({ errorMessage: 'There is no such entry' })
  }
  const kept = list.filter(({ id }) => !deleted.includes(id))
  const added = edited.filter(({ id }) => id === -1).map((entry) => ({ ...entry, id: newId(state) }))
  return [...kept.map((entry) => edited.find(({ id }) => id === entry.id) ?? entry), ...added]
}

/**
 * The id comes from the URL as text, so the ids are compared as strings.
 */
function noteOf(state: State, authorId: number, id: string) {
  const note = healthOf(state, authorId).journal.find((candidate) => String(candidate.id) === id)
  if (!note) throw new Refusal({ errorMessage: 'There is no such note' })
  return note
}

/** With the id 0, a new note is created. */
healthRoutes.post('/rest/v2/journalNote/:id', signedIn, async (c) => {
  const fields = await c.req.json<Omit<JournalNote, 'id' | 'date'>>()
  const [authorId, id] = [c.var.user.id, c.req.param('id')]
  if (id !== '0') return c.json(Object.assign(noteOf(c, authorId, id), fields))

  const note = { id: newId(c), date: Date.now(), ...fields }
  // New notes go to the front, because the journal is kept with the newest first.
  healthOf(c, authorId).journal.unshift(note)
  return c.json(note)
})

healthRoutes.delete('/rest/v2/journalNote/:id', signedIn, (c) => {
  const { journal } = healthOf(c, c.var.user.id)
  // `noteOf` throws if the note doesn't exist. Without that, `indexOf` would give -1, and `splice`
  // would remove the oldest note instead.
  journal.splice(journal.indexOf(noteOf(c, c.var.user.id, c.req.param('id'))), 1)
  return c.json(true)
})
