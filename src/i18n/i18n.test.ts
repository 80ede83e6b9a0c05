/*
 * Checks how the start locale is chosen and how a key finds its text, with the catalogs of all
 * languages loaded once before the first test. Each call of `translator` creates a new vue-i18n
 * instance, but all instances share the loaded texts and the module's set of reported messages. So
 * a test that expects a report needs a pair of locale and key that no earlier test has reported.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest'
import { createAppI18n, loadTexts, startLocale } from '.'
import { supportedLocales } from './locales'

/**
 * Vitest moves `vi.mock` above the imports, so the mock function has to be created in `vi.hoisted`
 * to exist by then.
 */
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

describe('the locale at the start', () => {
  it.each([
    ['/ro/login', '', 'ro'],
    ['/ro/login', 'de', 'ro'],
    ['/customer/dashboard', 'ro', 'ro'],
    ['/customer/dashboard', 'customer', 'en'],
    ['/provider', '', 'en'],
    ['/zz/page', '', 'en'],
    ['/', 'uk', 'uk'],
  ])('for the path %s and the stored language "%s" is %s', (path, stored, locale) => {
    // An empty `stored` means that no language was saved. In the row with "customer", neither the
    // first path segment nor the stored value is a supported code, so English is left.
    if (stored) sessionStorage.setItem('userLang', stored)
    expect(startLocale(path)).toBe(locale)
  })
})

describe('a text', () => {
  it('is shown in English if the locale lacks it, which is reported once', () => {
    const { t } = translator('fr')
    // French lacks the key, so the missing handler runs at both lookups before the English text is
    // used. The second time, the message is already in the set, which leaves one report.
    expect([t('urls.tests'), t('urls.tests')]).toEqual(['tests', 'tests'])
    expect(reportMessage.mock.calls).toEqual([
      ['Translation not found for locale fr and key urls.tests', 'warning'],
    ])
  })

  it('isn’t reported as missing in a language that isn’t the current one', () => {
    // The mock still holds the call of the test before, so it is cleared first.
    reportMessage.mockClear()
    // Spanish is neither the current locale nor the fallback, so the handler returns before it
    // reports.
    expect(translator().t('urls.tests', {}, { locale: 'es' })).toBe('tests')
    expect(reportMessage).not.toHaveBeenCalled()
  })

  it.each(['generic.nowhere', 'generic.error'])('is empty if no locale has it: %s', (key) => {
    // The blank text comes from the missing handler. Without it, vue-i18n would show the key
    // itself.
    expect(translator().t(key)).toBe('')
  })

  it('is a space, and isn’t reported as missing, if no locale has it and the current locale is "none"', () => {
    reportMessage.mockClear()
    const { t } = translator('none')
    expect([t('generic.nowhereElse'), t('generic.ok')]).toEqual([' ', 'OK'])
    expect(reportMessage).not.toHaveBeenCalled()
  })

  it('comes from the later folder if two folders have it', () => {
    expect(translator('ro').t('public.specialistProfile.overview.viewXMore', { count: 4 })).toBe(
      'Vedeți încă 4',
    )
  })

  it('contains the web and e-mail addresses of this deployment', () => {
    expect(translator().t('public.login.helpCenterLink')).toMatch(/^https?:\/\/\S+$/)
    expect(translator().t('generic.writeToHelp')).toMatch(/\w@\w/)
    const helpRequests = 'customer.proactiveSearch.proactiveNotificationsInfo'
    // The path contains the locale of the catalog in which the text was found. The closing quote
    // in the expected text makes sure that nothing follows the path.
    expect(translator('ro').t(helpRequests)).toContain('/ro/help-requests"')
    expect(translator('es').t('customer.clientProfile.termsConditionsLink')).toMatch(/\/es\/terms$/)
  })
})

it('loads the texts of all ten languages', () => {
  const { messages, availableLocales } = translator()
  // `sort` changes an array in place, so both lists are copied first.
  expect([...availableLocales].sort()).toEqual([...supportedLocales].sort())
  // Until a language other than English has loaded, its tree holds only the words for URLs, so
  // this key shows that the full texts have arrived.
  for (const locale of supportedLocales) expect(messages.value[locale]).toHaveProperty('generic.ok')
})
