/*
 * Runs `adoptHandedToken` on several addresses and checks the stored session, and that only the
 * token's parameter leaves the address. The module remembers what it has read, so each case
 * imports it afresh.
 */
import { beforeEach, expect, it, vi } from 'vitest'

beforeEach(() => {
  vi.resetModules()
  localStorage.setItem('SSOcookie', 'own')
})

it.each([
  ['?a=%20b&explicitAuth=handed==&c', 'handed==', '?a=%20b&c'],
  ['?explicitAuth=null', 'own', ''],
  ['?explicitAuth', 'own', ''],
  ['?a=1', 'own', '?a=1'],
])('of the address %s keeps the session "%s"', async (query, session, left) => {
  const { adoptHandedToken } = await import('./handedToken')
  window.history.replaceState({ kept: true }, '', `/en/login${query}#step`)
  adoptHandedToken()
  expect(localStorage.getItem('SSOcookie')).toBe(session)
  expect(window.location.search + window.location.hash).toBe(`${left}#step`)
  expect(window.history.state).toEqual({ kept: true })

  // The address is read once per loaded module, so this later token is ignored.
  window.history.replaceState(null, '', '/?explicitAuth=later')
  adoptHandedToken()
  expect(localStorage.getItem('SSOcookie')).toBe(session)
})
