import type { Person, Practice } from '../people/person'
import { findSpecialist } from '../people/records'
import { emptyPractice } from '../people/seed/practiceSettings'
import { Refusal, type Call } from '../server/routes'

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
  const { user } = c.var
  const id = c.req.query(idParameter)
  if (!id) {
    const practice = user.practice ?? (user.draftPractice ??= emptyPractice(user.id, user.details.language))
    return { person: user, practice }
  }

  if (!user.roles.isAdmin) throw new Refusal({ errorMessage: 'Only an administrator can do this' }, 403)
  const person = findSpecialist(c, 'id', id)
  if (!person) throw new Refusal({ errorMessage: 'There is no such specialist' })
  return { person, practice: person.practice }
}
