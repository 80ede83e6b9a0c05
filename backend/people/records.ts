import { Refusal } from '../server/routes'
import { remember, type State } from '../server/state'
import type { Account, Person, Specialist } from './person'
import { clients } from './seed/clients'
import { correspondents } from './seed/correspondents'
import { guide } from './seed/guide'
import { specialists } from './seed/specialists'

/** Everybody, once. Accounts and specialists are views of this list. */
export const peopleIn = remember(() => [...clients, ...specialists, guide, ...correspondents])

/** For ids that the back end's own records hold. */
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

/** Those whom a client can come across. */
export const specialistsIn = (state: State) =>
  practisingIn(state).filter(({ practice }) => !practice.isUnlisted)

export const accountByEmail = (state: State, address = '') =>
  accountsIn(state).find(
    ({ email, status }) => status !== 'deleted' && email === address.trim().toLowerCase(),
  )

/** For seeds and tests, by the word that `/_local` shows. */
export function demoAccount(state: State, word: string): Account {
  const account = accountsIn(state).find((candidate) => candidate.case === word)
  if (!account) throw new Error(`There is no demo account "${word}"`)
  return account
}

/** By one of the three names that requests have for a specialist. */
export const findSpecialist = (state: State, key: 'id' | 'profileID' | 'pemixUrl', value: unknown) =>
  practisingIn(state).find(({ id, practice }) => String(key === 'id' ? id : practice[key]) === nameFor(value))

/** The platform's own profile also answers to the product's name. */
const nameFor = (value: unknown) => (value === 'orvia' ? 'pemix' : String(value))
