import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest'
import { createAppI18n, loadTexts, startLocale } from '.'
import { supportedLocales } from './locales'

const { reportMessage } = vi.hoisted(() => ({ reportMessage: vi.fn() }))
vi.mock('@/core/monitoring/errorMonitoring', () => ({ reportMessage }))
vi.mock('@/core/build', async (original) => ({ ...(await original<object>()), isWebsite: false }))

const translator = (locale = 'en') => {
  const { global } = createAppI18n().i18n
  global.locale.value = locale
  return global
}

beforeAll(() => loadTexts())
beforeEach(() => sessionStorage.clear())

describe('the locale at start', () => {
  it.each([
    ['/ro/login', '', 'ro'],
    ['/ro/login', 'de', 'ro'],
    ['/customer/dashboard', 'ro', 'ro'],
    ['/customer/dashboard', 'customer', 'en'],
    ['/provider', '', 'en'],
    ['/zz/page', '', 'en'],
    ['/', 'uk', 'uk'],
  ])('of %s with "%s" stored is %s', (path, stored, locale) => {
    if (stored) sessionStorage.setItem('userLang', stored)
    expect(startLocale(path)).toBe(locale)
  })
})

describe('a text', () => {
  it('that the locale lacks is the English one, and is reported once', () => {
    const { t } = translator('fr')
    expect([t('urls.tests'), t('urls.tests')]).toEqual(['tests', 'tests'])
    expect(reportMessage.mock.calls).toEqual([
      ['Translation not found for locale fr and key urls.tests', 'warning'],
    ])
  })

  it.each(['generic.nowhere', 'generic.error'])('that no locale has is empty: %s', (key) => {
    expect(translator().t(key)).toBe('')
  })

  it('that no locale has is a blank in no language, and is not reported', () => {
    reportMessage.mockClear()
    const { t } = translator('none')
    expect([t('generic.nowhereElse'), t('generic.ok')]).toEqual([' ', 'OK'])
    expect(reportMessage).not.toHaveBeenCalled()
  })

  it('of a later folder wins over an earlier one', () => {
    expect(translator('ro').t('public.specialistProfile.overview.viewXMore', { count: 4 })).toBe(
      'Vezi încă 4',
    )
  })

  it('embeds the addresses of this deployment', () => {
    expect(translator().t('public.login.helpCenterLink')).toMatch(/^https?:\/\/\S+$/)
    expect(translator().t('generic.writeToHelp')).toMatch(/\w@\w/)
    const helpRequests = 'customer.proactiveSearch.proactiveNotificationsInfo'
    expect(translator('ro').t(helpRequests)).toContain('/ro/help-requests"')
    expect(translator('es').t('customer.clientProfile.termsConditionsLink')).toMatch(/\/es\/terms$/)
  })
})

it('has all ten trees at hand', () => {
  const { messages, availableLocales } = translator()
  expect([...availableLocales].sort()).toEqual([...supportedLocales].sort())
  for (const locale of supportedLocales) expect(messages.value[locale]).toHaveProperty('generic.ok')
})
