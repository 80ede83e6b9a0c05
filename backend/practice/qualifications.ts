/*
 * Registers the same pair of routes for education, licences and memberships: one reads the list,
 * the other applies edits and deletions to it. Each list is paired with the wizard step that
 * saving it completes.
 */
import type { Qualification } from '@/types/specialistProfile'
import type { Practice } from '../people/person'
import { signedIn } from '../people/signedIn'
import { noteWizardStep } from '../people/wizardSteps'
import { routes } from '../server/routes'
import { ownerOf } from './owner'

export const qualificationRoutes = routes()

const lists = [
  ['education', 'education4'],
  ['licenses', 'licence5'],
  ['memberships', 'membership6'],
] as const

/**
 * Stores the empty lists on first use, so that later assignments to the result reach the practice.
 */
const listsOf = (practice: Practice) =>
  (practice.qualifications ??= { education: [], licenses: [], memberships: [] })

for (const [list, step] of lists) {
  const path = `/rest/v2/specWizard/${list}`

  qualificationRoutes.get(path, signedIn, (c) => c.json(listsOf(ownerOf(c).practice)[list]))

  qualificationRoutes.post(path, signedIn, async (c) => {
    const { person, practice } = ownerOf(c)
    const { edited, deleted } = await c.req.json<{ edited: Qualification[]; deleted: number[] }>()
    const stored = listsOf(practice)
    stored[list] = edited.reduce(withEntry, stored[list]).filter(({ id }) => !deleted.includes(id))
    noteWizardStep(person, step)
    return c.json(true)
  })
}

function withEntry(entries: Qualification[], entry: Qualification): Qualification[] {
  // An id of -1 marks a new entry. Edits with an unknown id are ignored.
  if (entry.id !== -1) return entries.map((one) => (one.id === entry.id ? entry : one))
  // With ids 1 and 4 stored, two new entries get 5 and 6, since `reduce` passes on the grown list.
  // The first id is 1.
  return [...entries, { ...entry, id: Math.max(0, ...entries.map(({ id }) => id)) + 1 }]
}
