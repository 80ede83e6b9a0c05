/*
 * Expands a short seed into a complete `Person` by starting from an ordinary client's values and
 * laying the seed over them.
 */
import { slugify } from '@/core/formats/text'
import type { Person } from '../person'

/** The password of all demo accounts that have one. */
export const demoPassword = 'Calm-river-7'

/** The fields in which a person differs from an ordinary client. */
export interface PersonSeed extends Partial<Omit<Person, 'roles' | 'details'>> {
  id: number
  name: string
  roles?: Partial<Person['roles']>
  details?: Partial<Person['details']>
}

/**
 * Spread before the seed's own roles, so a seed names just the roles that differ.
 */
const noRoles = { isProvider: false, isAdmin: false, isCustCorporateAdmin: false, isCorporateAdmin: false }

/**
 * `roles` and `details` are taken out of the seed because they are merged field by field. The
 * remaining fields are spread last and replace a default whole.
 */
export function newPerson({ name, roles, details, ...person }: PersonSeed): Person {
  // A name of one word leaves the last name empty.
  const [firstName = '', ...lastNames] = name.split(' ')
  const email = person.email ?? `${slugify(name)}@example.com`
  return {
    uuid: `00000000-0000-4000-8000-${String(person.id).padStart(12, '0')}`,
    firstName,
    lastName: lastNames.join(' '),
    email,
    notificationEmail: email,
    password: demoPassword,
    status: 'active',
    terms: { acceptedTerms: true, shouldValidatePhone: false },
    roles: { isCustomer: true, ...noRoles, ...roles },
    details: {
      language: 'EN',
      onboarding: { client: true, specialist: true },
      premium: false,
      providerProfileStatus: '',
      suspendedSpecialistComment: null,
      stores: [],
      wizardStarted: false,
      ...details,
    },
    ...person,
  }
}
