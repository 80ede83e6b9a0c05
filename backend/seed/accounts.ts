import type { NewTerms, UserDetails, UserRoles } from '@/types/user'

/** Every demo account has this password. */
export const demoPassword = 'Calm-river-7'

export interface Account {
  /** What this account shows, in a word; tests and `/_local` find it by this. */
  case: string
  email: string
  /** Absent while the person has never set one. */
  password?: string
  status: 'active' | 'inactive' | 'suspended'
  details: UserDetails
  roles: UserRoles
  terms: NewTerms
  phone?: { phoneCountryCode: string; phoneNumber: string; validated: boolean }
  /** Where notices go; differs from the login address for people whose employer pays. */
  notificationEmail: string
  /** Opens the page that sets a new password, once. */
  resetToken?: string
}

interface Person {
  case: string
  name: string
  email: string
  id: number
  language?: string
  details?: Partial<UserDetails>
  roles?: Partial<UserRoles>
  account?: Partial<Account>
}

/** One line a person: only what sets the person apart from an ordinary client. */
const people: Person[] = [
  { case: 'client', name: 'Maya Lindqvist', email: 'maya@example.com', id: 1001 },
  {
    case: 'specialist',
    name: 'Dr. Andrei Munteanu',
    email: 'andrei@example.com',
    id: 2001,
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
    roles: { isCustomer: false, isProvider: true, isAdmin: true },
    details: { profileURL: 'ngozi-okafor', providerProfileStatus: 'VERIFIED', role: { isAdmin: true } },
  },
  {
    case: 'company',
    name: 'Tomasz Zieliński',
    email: 'tomasz@example.com',
    id: 1002,
    details: { stores: [{ code: 'pelka' }], businessUnit: 'PELKA' },
    account: { notificationEmail: 'tomasz.private@example.com' },
  },
  {
    case: 'no-password',
    name: 'Inés Navarro',
    email: 'ines@example.com',
    id: 1003,
    account: { password: undefined },
  },
  {
    case: 'inactive',
    name: 'Kenji Watanabe',
    email: 'kenji@example.com',
    id: 1004,
    account: { status: 'inactive' },
  },
  {
    case: 'suspended',
    name: 'Leila Haddad',
    email: 'leila@example.com',
    id: 1005,
    account: { status: 'suspended' },
  },
  {
    case: 'new-terms',
    name: 'Sofia Petrova',
    email: 'sofia@example.com',
    id: 1006,
    account: { terms: { acceptedTerms: false, shouldValidatePhone: false } },
  },
  {
    case: 'phone',
    name: 'Ravi Menon',
    email: 'ravi@example.com',
    id: 1007,
    account: {
      terms: { acceptedTerms: true, shouldValidatePhone: true },
      phone: { phoneCountryCode: '+40', phoneNumber: '712345678', validated: false },
    },
  },
]

const noRoles = { isProvider: false, isAdmin: false, isCustCorporateAdmin: false, isCorporateAdmin: false }

const accountOf = (person: Person): Account => ({
  case: person.case,
  email: person.email,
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
    userPhoto: `/photos/${person.id}.svg`,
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

export const seedAccounts = () => people.map(accountOf)
