/*
 * Checks which company counts as the current one for a given page host and `company` cookie, and
 * then the entries of the registry. The first group fakes the host but sets a real cookie. The
 * second reads the registry as it is, so a changed entry can make it fail.
 */
import { afterEach, describe, expect, it, vi } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { config } from '../config'
import type * as Page from '@/core/navigation/page'
import { getClinicSignupCompanies, getCompanyByCode, getCurrentCompany } from './currentCompany'
import { companyRegistry } from './registry'

/**
 * `vi.mock` runs before the imports, so its factory needs a variable that `vi.hoisted` creates
 * even earlier. `pageHost` reads `name` at each call, so every case can set its own host.
 */
const host = vi.hoisted(() => ({ name: '' }))
vi.mock('@/core/navigation/page', async (original) => ({
  ...(await original<typeof Page>()),
  pageHost: () => host.name,
}))

describe('the current company', () => {
  afterEach(() => {
    // Otherwise the cookie would still be there for the next case, which may expect none.
    document.cookie = 'company=; max-age=0'
  })

  // A partner's subdomain beats the cookie: "norvela" wins over "pelka". Plain objects inherit a
  // property called "constructor", which must not pass for a company.
  it.each([
    { page: 'norvela.orvia.example', cookie: 'pelka', code: 'norvela' },
    { page: 'pemix.orvia.example', code: '' },
    { page: 'pemix.orvia.example', cookie: 'pemix', code: 'pemix' },
    { page: 'pemix.orvia.example', cookie: 'pemix', useCookie: false, code: '' },
    { page: 'localhost:9000', code: '' },
    { page: 'my.orvia.example', cookie: 'pelka', code: 'pelka' },
    { page: 'my.orvia.example', cookie: 'pelka', useCookie: false, code: '' },
    { page: 'my.orvia.example', cookie: 'nobody', code: '' },
    { page: 'constructor.orvia.example', cookie: 'constructor', code: '' },
  ])('on $page with the cookie "$cookie" is "$code"', ({ page, cookie, useCookie = true, code }) => {
    host.name = page
    if (cookie) document.cookie = `company=${cookie}`
    expect(getCurrentCompany(useCookie)).toMatchObject({
      code,
      mainWebsiteDomain: config.WEBSITE_BASE_PATH,
    })
  })
})

describe('the registry', () => {
  it('finds a company by its code in upper or lower case', () => {
    expect(getCompanyByCode('NORVELA')).toBe(companyRegistry.norvela)
    expect(getCompanyByCode()).toBeUndefined()
    expect(getCompanyByCode('constructor')).toBeUndefined()
  })

  it('lists the partners whose members claim their benefits in the app', () => {
    expect(getClinicSignupCompanies().map(({ code }) => code)).toEqual([
      'dasolin',
      'corvane',
      'pelka',
      'pradelis',
      'lumerta',
    ])
  })

  it('gives the URL of each partner’s own site, and of our help store in the current language', () => {
    const i18n = useTexts({}, 'ro')
    const address = (code: string) => getCompanyByCode(code)?.url?.()
    const [scheme, website] = config.WEBSITE_BASE_PATH.split('://')

    expect(address('pemix')).toBe(`${config.WEBSITE_BASE_PATH}/ro/help-store`)
    // `url` is a function, so the same entry must follow a change of language without being built
    // again.
    i18n.global.locale.value = 'en'
    expect(address('pemix')).toBe(`${config.WEBSITE_BASE_PATH}/en/help-store`)
    expect(address('norvela')).toBe(`${scheme}://norvela.${website}`)
    // The subdomain can differ from the code: "brasentagroup" has its site at "brasenta".
    expect(address('brasentagroup')).toBe(`${scheme}://brasenta.${website}`)
  })

  it('gives every partner’s logo an image file, and no two partners the same helpline code', () => {
    const companies = Object.values(companyRegistry)
    expect(companies.flatMap(({ logos = [] }) => logos).filter(({ src }) => !src)).toEqual([])
    // The empty array drops partners without a helpline code, which would otherwise count as
    // duplicates of each other.
    const codes = companies.flatMap(({ helpLineCode }) => helpLineCode ?? [])
    expect(new Set(codes).size).toBe(codes.length)
  })
})
