/*
 * Defines the demo clients and builds their records. `demoAccount` finds a person by `case` and
 * takes the first match, so each `case` must be used once, and the same goes for the ids. E-mail
 * addresses have to be in lower case, because `accountByEmail` lowers the typed address and
 * compares it exactly. Some seeds exist to reach one branch: at login, `inactive` is refused with
 * 423 and `suspended` with 428.
 */
import { newPerson, type PersonSeed } from './newPerson'

/** One for each case that the app treats differently. */
const seeds: PersonSeed[] = [
  {
    case: 'client',
    name: 'Maya Lindqvist',
    email: 'maya@example.com',
    id: 1001,
    photo: { skin: '#f3d3bd', hair: '#d8b26a', style: 'long', clothes: '#4f7f8f' },
  },
  {
    case: 'company',
    name: 'Tomasz Zieliński',
    email: 'tomasz@example.com',
    id: 1002,
    photo: { skin: '#f1cdb2', hair: '#8a5a34', style: 'short', clothes: '#6b7f4f', extra: 'glasses' },
    details: { stores: [{ code: 'pelka' }], businessUnit: 'PELKA' },
    notificationEmail: 'tomasz.private@example.com',
  },
  {
    case: 'newcomer',
    name: 'Ioana Dragomir',
    email: 'ioana@example.com',
    id: 1009,
    photo: { skin: '#f0cbb0', hair: '#3a2a20', style: 'long', clothes: '#c98a5e', background: '#e3ebe6' },
    details: {
      stores: [{ code: 'vistolan' }],
      businessUnit: 'VISTOLAN',
      onboarding: { client: false, specialist: true },
    },
    notificationEmail: '',
  },
  {
    case: 'no-password',
    name: 'Inés Navarro',
    email: 'ines@example.com',
    id: 1003,
    photo: { skin: '#dba37c', hair: '#2a1a14', style: 'bun', clothes: '#a34f5a', background: '#efe0dc' },
    password: undefined,
  },
  {
    case: 'inactive',
    name: 'Kenji Watanabe',
    email: 'kenji@example.com',
    id: 1004,
    photo: { skin: '#ecc8a0', hair: '#15130f', style: 'short', clothes: '#54606e' },
    status: 'inactive',
  },
  {
    case: 'suspended',
    name: 'Leila Haddad',
    email: 'leila@example.com',
    id: 1005,
    photo: { skin: '#d9a57f', hair: '#5c7f8c', style: 'scarf', clothes: '#3c5b66' },
    status: 'suspended',
  },
  {
    case: 'new-terms',
    name: 'Sofia Petrova',
    email: 'sofia@example.com',
    id: 1006,
    photo: { skin: '#f5d8c6', hair: '#a4512c', style: 'bob', clothes: '#5a6aa0' },
    terms: { acceptedTerms: false, shouldValidatePhone: true },
  },
  {
    case: 'phone',
    name: 'Ravi Menon',
    email: 'ravi@example.com',
    id: 1007,
    photo: { skin: '#a86f45', hair: '#17110e', style: 'short', clothes: '#b99a3d', extra: 'glasses' },
    terms: { acceptedTerms: true, shouldValidatePhone: true },
    contact: { phoneCountryCode: 'United Kingdom (+44)', phoneNumber: '07700900123' },
  },
  {
    case: 'unconfirmed',
    name: 'Mihai Stanciu',
    email: 'mihai@example.com',
    id: 1010,
    photo: { skin: '#e9c09e', hair: '#54402f', style: 'curly', clothes: '#5f8f86' },
    isUnconfirmed: true,
  },
  {
    case: 'survey',
    name: 'Hannah Weiss',
    email: 'hannah@example.com',
    id: 1008,
    photo: { skin: '#f4d6c2', hair: '#c9ced6', style: 'bob', clothes: '#8a6f9e', extra: 'glasses' },
  },
]

/**
 * This runs once, when the module is loaded. `addAccount` also uses `newPerson`, so demo clients
 * and people who sign up get records that are built the same way. The ids above stay well below
 * 5000, where those of added accounts begin.
 */
export const clients = seeds.map(newPerson)
