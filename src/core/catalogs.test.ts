/*
 * Checks the catalog helpers: the preselected country, select options, photo URLs and the catalog
 * request. Texts and the locale come from `useTexts`, and the back end's replies are prepared in
 * the test.
 */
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
])(
  'with the cookie "%s" and the language %s, phone fields preselect the country %s',
  (cookie, locale, country) => {
    // Each case overwrites the same cookie. An empty country or `-` counts as no choice, so the
    // locale decides: `el` gives `GR`, and `pl`, which isn't in the table, gives `RO`.
    document.cookie = `user_lang=${cookie}`
    useTexts({}, locale)
    expect(getCountryCode()).toBe(country)
  },
)

it('lists the service types of a domain as select options', () => {
  useTexts({ types: { single: 'One to one' } })
  const domains = [{ id: 1 }, { id: 2, serviceTypes: [{ code: 'S', name: 'types.single' }] }]
  expect(serviceTypeOptions(domains, 2)).toEqual([{ value: 'S', label: 'One to one' }])
  // A domain without service types and an unknown domain both give an empty list.
  expect(serviceTypeOptions(domains, 1)).toEqual([])
  expect(serviceTypeOptions(domains, 3)).toEqual([])
})

it("returns a user's photo, or the default icon", () => {
  expect(userImageUrl('/photo/1')).toBe(`${config.APP_BASE_PATH}/rest/photo/1`)
  // A path inside `/commons/images` counts as having no photo.
  expect(userImageUrl('/commons/images/a.png')).toBe(defaultUserIcon)
  expect(userImageUrl(undefined)).toBe(defaultUserIcon)
})

it('requests catalogs by sending an array of their names', async () => {
  useTexts()
  const asked = answerRequests({ '*': { countryId: [] } })
  expect(await fetchCatalogsAsDDL(['Country', 'Gender'])).toEqual({ countryId: [] })
  expect(asked).toMatchObject([
    { request: 'POST /rest/v2/user/details/getCatalogsAsDDL', body: ['Country', 'Gender'] },
  ])
})
