/*
 * Checks the wrapper around `localStorage` with a full, a disabled and a forbidden storage, and
 * with broken JSON. The wrapper reads `window.localStorage` anew on each call, so a stub set
 * inside a test works although the module was imported before. Its memory is shared by all tests
 * here.
 */
import { expect, it, vi } from 'vitest'
import { getLocalStorage, isStorageAllowed } from './storage'

it('keeps new values in memory if the storage is full, and still reads the stored ones', () => {
  const held = new Map([
    ['role', 'old'],
    ['userRole', 'provider'],
  ])
  let isFull = true
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => held.get(key) ?? null,
    removeItem: (key: string) => held.delete(key),
    setItem(key: string, value: string) {
      // The wrapper puts a value in memory first and deletes it there only after this call has
      // succeeded. So the throw leaves "new" in memory, which is read before the "old" in `held`.
      if (isFull) throw new DOMException('full', 'QuotaExceededError')
      held.set(key, value)
    },
  })

  getLocalStorage().setItem('role', 'new')
  expect(getLocalStorage().getItem('role')).toBe('new')
  expect(getLocalStorage().getItem('userRole')).toBe('provider')

  getLocalStorage().removeItem('role')
  expect(getLocalStorage().getItem('role')).toBeNull()

  isFull = false
  getLocalStorage().setItem('role', 'stored')
  expect(held.get('role')).toBe('stored')
})

it('keeps values in memory if the storage is disabled', () => {
  vi.stubGlobal('localStorage', undefined)
  getLocalStorage().setItem('SSOcookie', 'token')
  expect(getLocalStorage().getItem('SSOcookie')).toBe('token')
  getLocalStorage().setItem('role', '{"isAdmin":true}')
  expect(getLocalStorage().getJson('role')).toEqual({ isAdmin: true })
  getLocalStorage().clear()
  expect(getLocalStorage().getItem('SSOcookie')).toBeNull()
  expect(getLocalStorage().getJson('role')).toBeUndefined()
})

it('counts as forbidden only if the browser throws an error', () => {
  vi.stubGlobal('localStorage', null)
  // `typeof null` is "object", a truthy string, so a storage that is null still counts as allowed.
  expect(isStorageAllowed()).toBe(true)
  vi.spyOn(window, 'localStorage', 'get').mockImplementation(() => {
    throw new DOMException('Access is denied', 'SecurityError')
  })
  expect(isStorageAllowed()).toBe(false)
})

it('ignores broken JSON', () => {
  getLocalStorage().setItem('role', '{"isAdmin"')
  expect(getLocalStorage().getJson('role')).toBeUndefined()
})
