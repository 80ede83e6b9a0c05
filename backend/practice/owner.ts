import type { Person, Practice } from '../people/person'
import { personOfRequest } from '../people/personOfRequest'
import { emptyPractice } from '../people/seed/practiceSettings'
import type { Call } from '../server/routes'

/** A practice and the person to whom it belongs: a specialist, or a client who is signing up as a specialist. */
export interface Owner {
  person: Person
  practice: Practice
}

/**
 * Finds the practice that a request is about: the caller's own or, for administrators, that of the specialist named in
 * the URL. For a client who is signing up as a specialist, this is a draft that nobody else can see.
 */
export function ownerOf(c: Call & { var: { user: Person } }, idParameter = 'specialistID'): Owner {
  const person = personOfRequest(c, idParameter)
  if (person.practice) return { person, practice: person.practice }

  const practice = (person.draftPractice ??= emptyPractice(person.id, person.details.language))
  // The country may still be corrected. Once there is a price, its currency stays.
  if (!practice.price) practice.currency = person.home?.countryId === 'RO' ? 'RON' : 'EUR'
  return { person, practice }
}
