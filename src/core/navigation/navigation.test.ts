/*
 * Checks which address is finally loaded for a role, a path or a website page, and which canonical
 * paths are stored. Local storage is emptied and the list of page loads renewed before each test,
 * because the stored `userRole` decides the home page when no role is given.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { useTexts, watchPageLoads } from '../../../tests/support/core'
import { config } from '@/core/config'
import type { SharedStore } from '@/core/sharedInstances'
import {
  canonicalUrl,
  goToRoleHome,
  goToWebsite,
  loadPage,
  navigateForRole,
  setCanonicalPaths,
} from './navigation'

let pageLoads: string[]
beforeEach(() => {
  localStorage.clear()
  pageLoads = watchPageLoads()
})

// A role object outweighs the stored area: `{ isProvider: false }` leads to "/customer" although
// "provider" was stored. Only undefined and null fall back to it.
it.each([
  [{ isAdmin: true }, '', '', '/provider', 'provider'],
  [{ isCorporateAdmin: true }, '', '', '/provider', 'provider'],
  [{ isProvider: false }, 'provider', '', '/customer', 'customer'],
  [undefined, 'provider', '?a=1#b', '/provider?a=1#b', 'provider'],
  [null, '', '', '/customer', 'customer'],
])('opens the home page for the role %j if the last area was "%s"', (role, lastArea, suffix, page, area) => {
  localStorage.setItem('userRole', lastArea)
  goToRoleHome(role, suffix)
  expect(pageLoads).toEqual([page])
  expect(localStorage.getItem('userRole')).toBe(area)
})

// "prov" is translated to "provider", while "customer" has no entry and is used as it is. An empty
// role first gives "//settings", which is reduced to "/settings".
it.each([
  ['prov', '/settings', '/provider/settings'],
  ['customer', 'a//b', '/customer/a/b'],
  ['', 'settings', '/settings'],
  ['cust', 'https://orvia.example//x', 'https://orvia.example//x'],
])('for the role "%s", %s leads to %s', (role, path, page) => {
  navigateForRole(role, path)
  expect(pageLoads).toEqual([page])
})

it('loads pages, but never runs a `javascript:` URL', () => {
  goToWebsite('en/blog')
  loadPage('javascript:alert(1)')
  // The "://" makes this count as a full URL, so no area is put before it and only the protocol
  // check in `loadPage` stops it.
  navigateForRole('', 'javascript://%0Aalert(1)')
  expect(pageLoads).toEqual([`${config.WEBSITE_BASE_PATH}/en/blog`])
})

it('returns the canonical URL of a page', () => {
  window.history.replaceState(null, '', '/en/blog/?page=2')
  expect(canonicalUrl()).toBe(`${config.WEBSITE_BASE_PATH}/en/blog/`)
  expect(canonicalUrl(true)).toBe(`${config.WEBSITE_BASE_PATH}/en/blog`)
})

it("stores a page's path in every language", () => {
  const i18n = useTexts({ urls: { tests: 'tests', phq9: 'depression' } })
  i18n.global.setLocaleMessage('ro', { urls: { tests: 'teste', phq9: 'depresie' } })
  const commit = vi.fn()
  const store = { commit } as unknown as SharedStore

  // English has no starting path here, so its path consists of the translated keys alone.
  setCanonicalPaths(store, { ro: '/psihologie' }, ['urls.tests', 'urls.phq9'])
  setCanonicalPaths(store)
  expect(commit.mock.calls).toEqual([
    ['pageMeta/updateCanonicalData', { en: '/tests/depression', ro: '/psihologie/teste/depresie' }],
    ['pageMeta/updateCanonicalData', {}],
  ])
})
