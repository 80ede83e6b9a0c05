import { beforeEach, expect, it, vi } from 'vitest'
import { addressWithoutToken, withoutToken } from './handedToken'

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

  window.history.replaceState(null, '', '/?explicitAuth=later')
  adoptHandedToken()
  expect(localStorage.getItem('SSOcookie')).toBe(session)
})

it('takes the session off a link, however its name is written', () => {
  expect(withoutToken('a=%2F=&explicitAuth=x&%65xplicitAuth=y&b')).toBe('a=%2F=&b')
  expect(addressWithoutToken('https://my.orvia.example/a?explicit\nAuth=x&b#c')).toBe(
    'https://my.orvia.example/a?b#c',
  )
})
