import type { Person, Practice } from '../people/person'
import { findSpecialist } from '../people/records'
import { usualSettings } from '../people/seed/practiceSettings'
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
  if (!id) return { person: user, practice: user.practice ?? (user.draftPractice ??= emptyPractice(user)) }

  if (!user.roles.isAdmin) throw new Refusal({ errorMessage: 'Only an administrator can do this' }, 403)
  const person = findSpecialist(c, 'id', id)
  if (!person) throw new Refusal({ errorMessage: 'There is no such specialist' })
  return { person, practice: person.practice }
}

function emptyPractice({ id, firstName, details }: Person): Practice {
  return {
    ...usualSettings({ id, name: firstName, place: 'Online' }),
    ...{ profileID: id + 5000, pemixUrl: '', profession: '', about: '' },
    ...{ domain: '', specialities: [''], proficiency: '', benefits: [], languages: [details.language] },
    ...{ reviews: 0, sessions: 0, years: 0 },
    ...{ price: 0, currency: 'RON', free: 'none', place: 'Online' },
  }
}
