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
 * Finds the practice that a request is about: the caller's own or, for administrators, that of the specialist named in
 * the URL. A client's practice is a draft until the last step of the wizard, so nobody else sees it.
 */
export function ownerOf(c: Call & { var: { user: Person } }, idParameter = 'specialistID'): Owner {
  const person = personOfRequest(c, idParameter)
  const practice =
    person.practice ?? (person.draftPractice ??= emptyPractice(person.id, person.details.language))
  return { person, practice }
}
