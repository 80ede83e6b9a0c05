import { expect, it } from 'vitest'
import { useTexts } from '../../tests/support/core'
import { answerRequests } from '../../tests/support/replies'
import { fetchCatalogsAsDDL, getCountryCode, serviceTypeOptions, userImageUrl } from './catalogs'
import { config } from './config'
import { defaultUserIcon } from './pictures'

it.each([
  ['DE_x', 'en', 'DE'],
  ['-_x', 'el', 'GR'],
  ['', 'en', 'GB'],
  ['', 'pl', 'RO'],
])('with the cookie "%s" and the language %s, phones start in %s', (cookie, locale, country) => {
  document.cookie = `user_lang=${cookie}`
  useTexts({}, locale)
  expect(getCountryCode()).toBe(country)
})

it('names the service types of one domain', () => {
  useTexts({ types: { single: 'One to one' } })
  const domains = [{ id: 1 }, { id: 2, serviceTypes: [{ code: 'S', name: 'types.single' }] }]
  expect(serviceTypeOptions(domains, 2)).toEqual([{ value: 'S', label: 'One to one' }])
  expect(serviceTypeOptions(domains, 1)).toEqual([])
  expect(serviceTypeOptions(domains, 3)).toEqual([])
})

it("shows a user's picture, or the drawn one", () => {
  expect(userImageUrl('/photo/1')).toBe(`${config.APP_BASE_PATH}/rest/photo/1`)
  expect(userImageUrl('/commons/images/a.png')).toBe(defaultUserIcon)
  expect(userImageUrl(undefined)).toBe(defaultUserIcon)
})

it('asks for catalogs with a bare list of their names', async () => {
  useTexts()
  const asked = answerRequests({ '*': { countryId: [] } })
  expect(await fetchCatalogsAsDDL(['Country', 'Gender'])).toEqual({ countryId: [] })
  expect(asked).toMatchObject([
    { request: 'POST /rest/v2/user/details/getCatalogsAsDDL', body: ['Country', 'Gender'] },
  ])
})
