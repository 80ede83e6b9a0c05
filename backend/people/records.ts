import { Refusal } from '../server/routes'
import { remember, type State } from '../server/state'
import type { Account, Person, Specialist } from './person'
import { clients } from './seed/clients'
import { correspondents } from './seed/correspondents'
import { guide } from './seed/guide'
import { newPerson, type PersonSeed } from './seed/newPerson'
import { specialists } from './seed/specialists'

/** All people, each in one record. Accounts and specialists are filtered from this list. */
export const peopleIn = remember(() => [...clients, ...specialists, guide, ...correspondents])

/**
 * Adds somebody who can log in. The `uuid` is random, because browsers may still hold the session tokens of accounts that
 * were added before a restart.
 */
export function addAccount(state: State, fields: Omit<PersonSeed, 'id'> & Pick<Account, 'case'>): Person {
  const account = newPerson({ ...fields, id: 5000 + peopleIn(state).length, uuid: crypto.randomUUID() })
  peopleIn(state).push(account)
  return account
}

/** Finds a person by id, and throws an error if there is none. */
export function personById(state: State, id: number): Person {
  const person = peopleIn(state).find((candidate) => candidate.id === id)
  if (!person) throw new Error(`There is no person ${id}`)
  return person
}

export function asSpecialist(user: Person): Specialist {
  if (!user.practice) throw new Refusal({ errorMessage: 'Only a specialist can do this' })
  return user as Specialist
}

export const accountsIn = (state: State) =>
  peopleIn(state).filter((person): person is Account => !!person.case)

const practisingIn = (state: State) =>
  peopleIn(state).filter((person): person is Specialist => !!person.practice && person.status !== 'deleted')

/** The specialists whom clients can find in the search, in matches and in lists. */
export const specialistsIn = (state: State) =>
  practisingIn(state).filter(({ practice }) => !practice.isUnlisted)

export const accountByEmail = (state: State, address = '') =>
  accountsIn(state).find(
    ({ email, status }) => status !== 'deleted' && email === address.trim().toLowerCase(),
  )

/** Finds a demo account by its `case`, such as "company". */
export function demoAccount(state: State, word: string): Account {
  const account = accountsIn(state).find((candidate) => candidate.case === word)
  if (!account) throw new Error(`There is no demo account "${word}"`)
  return account
}

/** Finds a specialist. Different requests name them by `id`, `profileID` or `pemixUrl`. */
export const findSpecialist = (state: State, key: 'id' | 'profileID' | 'pemixUrl', value: unknown) =>
  practisingIn(state).find(({ id, practice }) => String(key === 'id' ? id : practice[key]) === nameFor(value))

/** Some links call the profile "Orvia Guidance" by the name "orvia", but it is stored as "pemix". */
const nameFor = (value: unknown) => (value === 'orvia' ? 'pemix' : String(value))
