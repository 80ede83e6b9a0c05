/*
 * Follows a session token from the page's URL into `localStorage`, outside the website and on it.
 * Each test puts a link into the address bar, calls `adoptUrlToken`, then compares the stored
 * token and what is left of the URL.
 */
import { beforeEach, expect, it, vi } from 'vitest'

const build = vi.hoisted(() => ({ isWebsite: false }))
vi.mock('@/core/build', () => build)

const session = () => localStorage.getItem('SSOcookie')

beforeEach(() => {
  // `urlToken` keeps what it read in module variables and reads the address only once, so each
  // case needs a fresh import.
  vi.resetModules()
  build.isWebsite = false
  localStorage.setItem('SSOcookie', 'own')
})

it.each([
  ['?a=%20b&explicitAuth=handed==&c', 'handed==', '?a=%20b&c'],
  ['?explicitAuth=null', 'own', ''],
  ['?explicitAuth', 'own', ''],
  ['?a=1', 'own', '?a=1'],
])('after the URL %s is opened, the session token is "%s"', async (query, kept, left) => {
  const { adoptUrlToken } = await import('./urlToken')
  const isSignedIn = vi.fn()
  window.history.replaceState({ kept: true }, '', `/en/login${query}#step`)
  await adoptUrlToken(isSignedIn)
  expect(session()).toBe(kept)
  expect(window.location.search + window.location.hash).toBe(`${left}#step`)
  expect(window.history.state).toEqual({ kept: true })
  expect(isSignedIn).not.toHaveBeenCalled()

  // The first call has already read the address, so a token that appears later is ignored.
  window.history.replaceState(null, '', '/?explicitAuth=later')
  await adoptUrlToken(isSignedIn)
  expect(session()).toBe(kept)
})

it.each([
  ['does not replace a valid session', true, 'own'],
  ['replaces a session that has ended', false, 'handed'],
])('on the website, a session token in a link %s', async (_, isSignedIn, kept) => {
  build.isWebsite = true
  const { adoptUrlToken } = await import('./urlToken')
  window.history.replaceState(null, '', '/en/blog?explicitAuth=handed')
  const offline = () => Promise.reject(new Error('offline'))
  // Both calls share one pending check. Its failure leaves the token in memory, so the call below
  // can still decide, although the URL is already clean.
  const first = [adoptUrlToken(offline), adoptUrlToken(offline)]
  expect(window.location.search).toBe('')
  expect((await Promise.allSettled(first)).map(({ status }) => status)).toEqual(['rejected', 'rejected'])
  expect(session()).toBe('own')

  await adoptUrlToken(() => Promise.resolve(isSignedIn))
  expect(session()).toBe(kept)
})
