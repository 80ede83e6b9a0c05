import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { useTexts, watchPageLoads } from '../../../tests/support/core'
import { config } from '@/core/config'
import {
  canonicalUrl,
  goToRoleHome,
  goToWebsite,
  loadPage,
  navigateForRole,
  setCanonicalPaths,
  startSessionWatch,
} from './navigation'
import { setStore, type SharedStore } from '@/core/sharedInstances'

let pageLoads: string[]
beforeEach(() => {
  localStorage.clear()
  pageLoads = watchPageLoads()
})

it.each([
  [{ isAdmin: true }, '', '', '/provider', 'provider'],
  [{ isCorporateAdmin: true }, '', '', '/provider', 'provider'],
  [{ isProvider: false }, 'provider', '', '/customer', 'customer'],
  [undefined, 'provider', '?a=1#b', '/provider?a=1#b', 'provider'],
  [null, '', '', '/customer', 'customer'],
])('the home of %j, last in "%s"', (role, lastArea, suffix, page, area) => {
  localStorage.setItem('userRole', lastArea)
  goToRoleHome(role, suffix)
  expect(pageLoads).toEqual([page])
  expect(localStorage.getItem('userRole')).toBe(area)
})

it.each([
  ['prov', '/settings', '/provider/settings'],
  ['customer', 'a//b', '/customer/a/b'],
  ['', 'settings', '/settings'],
  ['cust', 'https://orvia.example//x', 'https://orvia.example//x'],
])('for the role "%s", %s leads to %s', (role, path, page) => {
  navigateForRole(role, path)
  expect(pageLoads).toEqual([page])
})

it('loads pages, never scripts', () => {
  goToWebsite('en/blog')
  loadPage('javascript:alert(1)')
  navigateForRole('', 'javascript://%0Aalert(1)')
  expect(pageLoads).toEqual([`${config.WEBSITE_BASE_PATH}/en/blog`])
})

it('names the canonical address of a page', () => {
  window.history.replaceState(null, '', '/en/blog/?page=2')
  expect(canonicalUrl()).toBe(`${config.WEBSITE_BASE_PATH}/en/blog/`)
  expect(canonicalUrl(true)).toBe(`${config.WEBSITE_BASE_PATH}/en/blog`)
})

it("publishes a page's path in every language", () => {
  const i18n = useTexts({ urls: { tests: 'tests', phq9: 'depression' } })
  i18n.global.setLocaleMessage('ro', { urls: { tests: 'teste', phq9: 'depresie' } })
  const commit = vi.fn()
  const store = { commit } as unknown as SharedStore

  setCanonicalPaths(store, { ro: '/psihologie' }, ['urls.tests', 'urls.phq9'])
  setCanonicalPaths(store)
  expect(commit.mock.calls).toEqual([
    ['pageMeta/updateCanonicalData', { en: '/tests/depression', ro: '/psihologie/teste/depresie' }],
    ['pageMeta/updateCanonicalData', {}],
  ])
})

describe('the session watch', () => {
  beforeEach(() => vi.useFakeTimers())
  afterEach(() => vi.useRealTimers())

  it('checks at most every 5 s after an answer, also after a failed check', async () => {
    const dispatch = vi
      .fn()
      .mockRejectedValueOnce(new Error('offline'))
      .mockResolvedValueOnce(true)
      .mockResolvedValue(false)
    setStore({ dispatch } as unknown as SharedStore)
    vi.spyOn(console, 'error').mockImplementation(() => {})
    const clickAfter = async (pause: number) => {
      await vi.advanceTimersByTimeAsync(pause)
      document.body.click()
      return dispatch.mock.calls.length
    }

    localStorage.setItem('SSOcookie', 'token')
    localStorage.setItem('automatedMatchingState', '{}')
    startSessionWatch()
    document.body.addEventListener('click', (click) => click.stopPropagation(), { once: true })
    expect(await clickAfter(0)).toBe(1)
    expect(await clickAfter(1000)).toBe(1)
    expect(await clickAfter(4000)).toBe(2)
    expect(pageLoads).toEqual([])
    expect(localStorage.getItem('automatedMatchingState')).toBe('{}')
    expect(await clickAfter(5000)).toBe(3)
    await vi.advanceTimersByTimeAsync(0)
    expect(pageLoads).toEqual(['/'])
    expect(localStorage.getItem('automatedMatchingState')).toBeNull()
    expect(dispatch).toHaveBeenCalledWith('userInfo/getIsLoggedIn', true)
  })
})
