import type { Person, Practice } from '../people/person'
import { personOfRequest } from '../people/personOfRequest'
import { emptyPractice } from '../people/seed/practiceSettings'
import type { Call } from '../server/routes'

/** A practice, and the specialist who runs it or the client who is about to open it. */
export interface Owner {
  person: Person
  practice: Practice
}

/**
 * Finds the practice that a request is about: the caller's own, or that of the specialist whom an administrator names.
 * A client works on a draft, which nobody else sees until the wizard's last step.
 */
export function ownerOf(c: Call & { var: { user: Person } }, idParameter = 'specialistID'): Owner {
  const person = personOfRequest(c, idParameter)
  const practice =
    person.practice ?? (person.draftPractice ??= emptyPractice(person.id, person.details.language))
  return { person, practice }
}
