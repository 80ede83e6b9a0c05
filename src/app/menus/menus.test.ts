/*
 * Checks what `menuOf` yields for different viewers, and that the routes named in signed-in users'
 * menus exist. The viewers are variations of `client`, so a case states only what differs from it.
 * `shown` turns a menu into its entries' names, joined by spaces, so comparing two strings checks
 * both the selection and the order. A case can change for two reasons: `menuOf` takes another
 * list, by page or by audience, or an entry's `onlyIf` hides it.
 */
import { expect, test } from 'vitest'
import type { Translator } from '@/core/sharedInstances'
import type { UserRoles } from '@/types/user'
import { useTexts } from '../../../tests/support/core'
import { createLoggedInRouter } from '../router/loggedIn'
import { menuEntries } from './menuEntries'
import { menuOf, type Menus } from './menus'
import type { Viewer } from './viewer'

/**
 * Roles that aren't passed are absent rather than false: `roles('isProvider')` gives `{
 * isProvider: true }`. The checks in `viewer.ts` treat both alike.
 */
const roles = (...flags: (keyof UserRoles)[]) => Object.fromEntries(flags.map((flag) => [flag, true]))

const client: Viewer = {
  path: '/customer',
  routeName: 'index',
  company: '',
  isLoggedIn: true,
  roles: roles('isCustomer'),
  language: 'EN',
  medicalDomain: false,
  businessUnit: null,
  credit: '',
  unreadMessages: 0,
  helpRequests: 0,
}
/**
 * Needs both the path and the role: `audienceOf` answers "client" for a specialist outside
 * "/provider", and also under "/provider" while the role is missing.
 */
const specialist: Viewer = { ...client, path: '/provider', roles: roles('isProvider') }
const visitor: Viewer = { ...client, path: '/en/login', routeName: 'login', isLoggedIn: false, roles: {} }

/** The names of a menu's entries, in order. */
function shown(menu: keyof Menus, viewer: Viewer): string {
  // `menuOf` returns the very objects of `menuEntries`, so they can serve as keys to find their
  // names. If it returned copies, the lookup would find nothing and the names would come out
  // blank.
  const names = new Map<unknown, string>(Object.entries(menuEntries).map(([name, entry]) => [entry, name]))
  return menuOf(menu, viewer)
    .map((entry) => names.get(entry))
    .join(' ')
}

// Without roles, the specialist falls through to the client's menus, although the path is
// "/provider". The visitor has no `bottomBar` at all, which `menuOf` turns into an empty list and
// `shown` into ''. For the companies' page, `bookACall` comes from the page's own menus, which go
// before those of the audience.
test.each<[string, Viewer, keyof Menus, string]>([
  ['a client', client, 'header', 'dashboard helpStore educationHub tests appointments messages'],
  [
    'a client',
    client,
    'userMenu',
    'invoices journal medicalFile becomeSpecialist benefits profile helpCenter changePassword logOut',
  ],
  ['a client', client, 'bottomBar', 'dashboard helpStore appointments myHealth'],
  ['a client', client, 'myHealth', 'journal medicalFile'],
  ['a specialist', specialist, 'header', 'dashboard appointments messages invoices'],
  [
    'a specialist with every entry',
    { ...specialist, medicalDomain: true, helpRequests: 2 },
    'userMenu',
    'customers medicalFile store clientDashboard benefits profile accountStatus helpRequests helpCenter changePassword logOut',
  ],
  [
    'a specialist whom clients ask for help',
    { ...specialist, helpRequests: 2 },
    'burgerMenu',
    'invoices clientDashboard benefits profile accountStatus helpRequests helpCenter changePassword logOut',
  ],
  ['a specialist', specialist, 'bottomBar', 'dashboard appointments customers store'],
  [
    'a clinic’s administrator',
    { ...specialist, roles: roles('isCorporateAdmin') },
    'bottomBar',
    'dashboard appointments customers store',
  ],
  [
    'a specialist whose roles have not arrived',
    { ...specialist, roles: {} },
    'bottomBar',
    'dashboard helpStore appointments myHealth',
  ],
  ['a visitor', visitor, 'userMenu', 'signIn createAccount helpCenter'],
  ['a visitor', visitor, 'burgerMenu', 'helpStore educationHub tests helpCenter'],
  ['a visitor', visitor, 'bottomBar', ''],
  [
    'a reader of the page for companies',
    { ...client, routeName: 'corporateClients' },
    'burgerAccount',
    'bookACall',
  ],
])('%s sees these entries in the menu $2: $3', (_, viewer, menu, entries) => {
  expect(shown(menu, viewer)).toBe(entries)
})

// These cases look at a single entry, mostly one that depends on a detail of the viewer. The
// specialists among the clients' pages keep the path "/customer", so they get the client's list.
test.each<[string, Viewer, string, boolean]>([
  [
    'a specialist among the clients’ pages',
    { ...client, roles: specialist.roles },
    'specialistDashboard',
    true,
  ],
  [
    'a specialist among the clients’ pages',
    { ...client, roles: roles('isCustomer', 'isProvider') },
    'becomeSpecialist',
    false,
  ],
  ['a client', client, 'specialistDashboard', false],
  [
    'an HR administrator',
    { ...client, roles: roles('isCustomer', 'isCustCorporateAdmin') },
    'corporateDashboard',
    true,
  ],
  ['a specialist outside medicine', specialist, 'medicalFile', false],
  ['a Bulgarian reader', { ...client, language: 'BG' }, 'benefits', false],
  ['a reader without a language yet', { ...client, language: '' }, 'benefits', false],
  ['an employee of Pelka', { ...client, businessUnit: 'pelka' }, 'changePassword', false],
  ['a specialist without open requests', specialist, 'helpRequests', false],
])('%s sees the entry $2 in the user menu: $3', (_, viewer, entry, isShown) => {
  // Splitting first compares whole names, so a name that is merely part of a longer one doesn't
  // count.
  expect(shown('userMenu', viewer).split(' ').includes(entry)).toBe(isShown)
})

test('a partner company’s sub-site leaves out the shop, the hub and the tests', () => {
  // The company "pemix" keeps these three entries, just as the empty company does in the table
  // above.
  expect(shown('header', { ...client, company: 'pemix' })).toContain('helpStore educationHub tests')
  expect(shown('header', { ...client, company: 'Norvela' })).toBe('dashboard appointments messages')
})

// Menu entries name routes without the "prov-" of the specialists' routes, so the prefix is added
// before the lookup.
test.each([
  ['client', client, ''],
  ['specialist', specialist, 'prov-'],
])('every route in the menus of a %s exists', (_, viewer, prefix) => {
  const router = createLoggedInRouter(useTexts().global as unknown as Translator)
  const menus = ['header', 'userMenu', 'burgerMenu', 'bottomBar', 'myHealth'] as const
  // Entries without a route drop out here, because `flatMap` flattens the empty array away.
  const routes = menus.flatMap((menu) => menuOf(menu, viewer)).flatMap(({ route }) => route ?? [])
  // Comparing the missing names with an empty list makes a failure show which routes are absent.
  expect(routes.filter((name) => !router.hasRoute(prefix + name))).toEqual([])
})
