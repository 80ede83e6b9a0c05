/*
 * Expands a short list of demo people into complete accounts. `accountOf` starts from the defaults
 * of an ordinary active client and lays each person's own entries over them, and `seedAccounts`
 * does so for the whole list. The uuid and the photo's path are derived from the person's number,
 * so they are the same on every call and other seeds can refer to them. Each call returns new
 * copies, which the caller may change.
 */
import type { Look } from '../portrait'
import type { MinimalUserDetails } from '@/types/booking'
import type { NewTerms, UserDetails, UserRoles } from '@/types/user'

/** Every demo account has this password. */
export const demoPassword = 'Calm-river-7'

export interface Account {
  /** What this account shows, in a word; tests and `/_local` find it by this. */
  case: string
  email: string
  /** Absent while the person has never set one. */
  password?: string
  /**
   * Everyone is active unless the person's `account` entry says otherwise.
   */
  status: 'active' | 'inactive' | 'suspended'
  details: UserDetails
  look?: Look
  roles: UserRoles
  /**
   * By default the terms are accepted and no phone check is due. An override replaces the whole
   * object, so it has to give both values.
   */
  terms: NewTerms
  /** Where notices go; differs from the login address for people whose employer pays. */
  notificationEmail: string
  /** The person hasn't confirmed the address yet. */
  isUnconfirmed?: boolean
  /** The phone number on file. */
  contact?: Pick<MinimalUserDetails, 'phoneCountryCode' | 'phoneNumber'>
  /** Codes of what the person is interested in. */
  preferences?: { interests: string[]; services: string[] }
  /** Opens the page that sets a new password, once. */
  resetToken?: string
}

interface Person {
  /**
   * Keep this unique. The seed of the surveys, for example, filters by it, so a second person with
   * the case "survey" would get a survey, too.
   */
  case: string
  /**
   * The first name is cut out of this: "Dr. Andrei Munteanu" loses the title and then gives
   * "Andrei". Only the title "Dr. " is removed.
   */
  name: string
  email: string
  /**
   * Needs exactly four digits, because it completes the last group of the uuid: eight zeros and
   * 1001 make the required twelve characters. It must also be unique, or two people would share a
   * uuid and a photo path.
   */
  id: number
  /**
   * Without a look, the person's `userPhoto` stays empty.
   */
  look?: Look
  /**
   * Laid over the default details one level deep. A nested object such as `onboarding` is replaced
   * as a whole, so give all of its fields.
   */
  details?: Partial<UserDetails>
  /**
   * Laid over the default roles, in which `isCustomer` is true. A person who is no client must
   * therefore switch that off explicitly.
   */
  roles?: Partial<UserRoles>
  /**
   * Applied last, to the finished account. Setting `details` or `roles` here would discard the
   * merged ones, so use the two fields above for those. A key that is present but undefined counts
   * as well: `password: undefined` removes the demo password, while leaving the key out keeps it.
   */
  account?: Partial<Account>
}

/** One line a person: only what sets the person apart from an ordinary client. */
const people: Person[] = [
  {
    case: 'client',
    name: 'Maya Lindqvist',
    email: 'maya@example.com',
    id: 1001,
    look: { skin: '#f3d3bd', hair: '#d8b26a', style: 'long', clothes: '#4f7f8f' },
  },
  {
    case: 'specialist',
    name: 'Dr. Andrei Munteanu',
    email: 'andrei@example.com',
    id: 2001,
    look: {
      skin: '#ecc3a3',
      hair: '#4a3426',
      style: 'short',
      clothes: '#2f4858',
      background: '#e8e2d6',
      extra: 'beard',
    },
    roles: { isCustomer: false, isProvider: true },
    details: {
      profileURL: 'andrei-munteanu',
      providerProfileStatus: 'VERIFIED',
      licensedInRo: true,
      medicalDomain: true,
    },
  },
  {
    case: 'admin',
    name: 'Ngozi Okafor',
    email: 'ngozi@example.com',
    id: 3001,
    look: { skin: '#7a4a2e', hair: '#1c1412', style: 'curly', clothes: '#d0803f', background: '#f0e3cf' },
    roles: { isCustomer: false, isProvider: true, isAdmin: true },
    details: { profileURL: 'ngozi-okafor', providerProfileStatus: 'VERIFIED', role: { isAdmin: true } },
  },
  {
    case: 'company',
    name: 'Tomasz Zieliński',
    email: 'tomasz@example.com',
    id: 1002,
    look: { skin: '#f1cdb2', hair: '#8a5a34', style: 'short', clothes: '#6b7f4f', extra: 'glasses' },
    details: { stores: [{ code: 'pelka' }], businessUnit: 'PELKA' },
    account: { notificationEmail: 'tomasz.private@example.com' },
  },
  {
    case: 'newcomer',
    name: 'Ioana Dragomir',
    email: 'ioana@example.com',
    id: 1009,
    look: { skin: '#f0cbb0', hair: '#3a2a20', style: 'long', clothes: '#c98a5e', background: '#e3ebe6' },
    details: {
      stores: [{ code: 'vistolan' }],
      businessUnit: 'VISTOLAN',
      onboarding: { client: false, specialist: true },
    },
    account: { notificationEmail: '' },
  },
  {
    case: 'no-password',
    name: 'Inés Navarro',
    email: 'ines@example.com',
    id: 1003,
    look: { skin: '#dba37c', hair: '#2a1a14', style: 'bun', clothes: '#a34f5a', background: '#efe0dc' },
    account: { password: undefined },
  },
  {
    case: 'inactive',
    name: 'Kenji Watanabe',
    email: 'kenji@example.com',
    id: 1004,
    look: { skin: '#ecc8a0', hair: '#15130f', style: 'short', clothes: '#54606e' },
    account: { status: 'inactive' },
  },
  {
    case: 'suspended',
    name: 'Leila Haddad',
    email: 'leila@example.com',
    id: 1005,
    look: { skin: '#d9a57f', hair: '#5c7f8c', style: 'scarf', clothes: '#3c5b66' },
    account: { status: 'suspended' },
  },
  {
    case: 'new-terms',
    name: 'Sofia Petrova',
    email: 'sofia@example.com',
    id: 1006,
    look: { skin: '#f5d8c6', hair: '#a4512c', style: 'bob', clothes: '#5a6aa0' },
    account: { terms: { acceptedTerms: false, shouldValidatePhone: true } },
  },
  {
    case: 'phone',
    name: 'Ravi Menon',
    email: 'ravi@example.com',
    id: 1007,
    look: { skin: '#a86f45', hair: '#17110e', style: 'short', clothes: '#b99a3d', extra: 'glasses' },
    account: {
      terms: { acceptedTerms: true, shouldValidatePhone: true },
      contact: { phoneCountryCode: 'United Kingdom (+44)', phoneNumber: '07700900123' },
    },
  },
  {
    case: 'unconfirmed',
    name: 'Mihai Stanciu',
    email: 'mihai@example.com',
    id: 1010,
    look: { skin: '#e9c09e', hair: '#54402f', style: 'curly', clothes: '#5f8f86' },
    account: { isUnconfirmed: true },
  },
  {
    case: 'survey',
    name: 'Hannah Weiss',
    email: 'hannah@example.com',
    id: 1008,
    look: { skin: '#f4d6c2', hair: '#c9ced6', style: 'bob', clothes: '#8a6f9e', extra: 'glasses' },
  },
]

const noRoles = { isProvider: false, isAdmin: false, isCustCorporateAdmin: false, isCorporateAdmin: false }

/**
 * The order of the spreads decides who wins: defaults come first, then the person's roles and
 * details, and the `account` entries at the very end. For the specialist, `isCustomer` is true at
 * first, and the person's own roles then turn it to false. A default that is placed after its
 * spread would overwrite what the person sets.
 */
export const accountOf = (person: Person): Account => ({
  case: person.case,
  email: person.email,
  look: person.look,
  password: demoPassword,
  status: 'active',
  terms: { acceptedTerms: true, shouldValidatePhone: false },
  notificationEmail: person.email,
  roles: { isCustomer: true, ...noRoles, ...person.roles },
  details: {
    id: person.id,
    uuid: `00000000-0000-4000-8000-00000000${person.id}`,
    fullName: person.name,
    firstName: person.name.replace(/^Dr\. /, '').split(' ')[0] ?? '',
    userPhoto: person.look ? `/photos/${person.id}.svg` : '',
    language: 'EN',
    onboarding: { client: true, specialist: true },
    role: { isAdmin: false },
    premium: false,
    profileURL: '',
    providerProfileStatus: '',
    suspendedSpecialistComment: null,
    stores: [],
    medicalDomain: false,
    licensedInRo: false,
    wizardStarted: false,
    ...person.details,
  },
  ...person.account,
})

/** Copies: what changes while the server runs must not change the seed. */
export const seedAccounts = () => structuredClone(people.map(accountOf))
