import type { Person, Practice } from '../people/person'
import { personMeant } from '../people/personMeant'
import { emptyPractice } from '../people/seed/practiceSettings'
import type { Call } from '../server/routes'

/** A practice and the person who runs it, or is about to. */
export interface Owner {
  person: Person
  practice: Practice
}

/**
 * Whose practice a signed-in request means: the caller's own, or the one that an administrator names. A client works
 * on a draft, which nobody else sees until the wizard's last step.
 */
export function ownerOf(c: Call & { var: { user: Person } }, idParameter = 'specialistID'): Owner {
  const person = personMeant(c, idParameter)
  const practice =
    person.practice ?? (person.draftPractice ??= emptyPractice(person.id, person.details.language))
  return { person, practice }
}
