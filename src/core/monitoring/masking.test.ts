/*
 * Checks that secrets disappear from values, URLs and whole error reports, while harmless data
 * stays readable. Most samples contain an "x" and a digit, so one pattern finds any that is left.
 */
import { expect, it } from 'vitest'
import { maskAddress, maskSecrets } from './masking'
import { withoutSecrets } from './monitoringService'

it('masks secrets at any depth, and keeps all other values', () => {
  // The samples cover both ways to find a secret: by the name of its field, and by its
  // surroundings inside a text. The `json` text is parsed first, so its fields are checked by
  // name.
  const reported = {
    email: 'ana@orvia.example',
    businessName: 'Orvia',
    form: [{ newPassword: 'x1', repeatPASSWORD: 'x2' }],
    headers: { SSOcookie: 'x3', Authorization: 'Basic x4' },
    smsCode: 'x5',
    ssn: 'x6',
    json: '{"explicitAuth":"x7","page":1}',
    log: 'GET https://my.orvia.example/en?explicitAuth=x8&a=1 with Basic eDk=',
    result: `/customer/tests/mood/${btoa('{"userId":"x9"}')} and /api/respondent/x10/result`,
    answer: '/api/respondent/save/x11?campaign=work',
  }
  const masked = JSON.stringify(maskSecrets(reported))
  expect(masked).not.toMatch(/x\d|eDk|Ing5/)
  expect(masked).toContain('ana@orvia.example')
  expect(masked).toContain('"businessName":"Orvia"')
  expect(masked).toContain('&a=1')
})

it('masks the token that lets an accountant authorise e-invoicing, in the URLs of pages and requests', () => {
  // The page's path differs by language, so it is read from all catalogs. A translation that the
  // masking pattern lacks makes this test fail.
  const catalogs = import.meta.glob<{ urls: { einvoiceAuth: string } }>(
    '/src/i18n/catalogs/seo_page_url/*.json',
    { eager: true, import: 'default' },
  )
  const pages = Object.values(catalogs).map(({ urls }) => `/${urls.einvoiceAuth}/`)
  for (const path of [...pages, '/accountant/billing/', '/accountant/go-to-authorize-url/'])
    expect(maskAddress(`${path}x1`)).toBe(`${path}***`)
})

it.each(['/api/v1/posts/page/1/count/6/sort/desc/skip/0/search/', '/rest/v2/account/useVoucher/'])(
  'masks what somebody has typed at the end of %s',
  (path) => expect(maskAddress(`${path}panic%20attack`)).toBe(`${path}***`),
)

// The query and the fragment are cut off first. "%2F" is an encoded slash, so "abc%2F1" is a
// single segment and is masked as a whole.
it('keeps the host and path of a URL, but masks the token at its end', () => {
  expect(maskAddress('https://my.orvia.example/rest/public/recoveryAccount/abc%2F1?x=1#y')).toBe(
    'https://my.orvia.example/rest/public/recoveryAccount/***',
  )
})

it('masks secrets in all parts of an error report', () => {
  // The same secret is placed in the request, the extra data, a breadcrumb and an exception,
  // because each part is masked separately.
  const secret = { url: 'https://orvia.example/en/reset?token=x1', password: 'x2' }
  const report = withoutSecrets({
    message: 'No way to /recoveryAccount/x3',
    request: { url: secret.url },
    extra: { data: secret },
    breadcrumbs: [
      { category: 'fetch', data: secret },
      { category: 'ui.click', message: 'div > button.box[aria-label="x4"][type="button"]' },
    ],
    exception: { values: [{ value: `Failed: ${secret.url}` }] },
  })
  expect(JSON.stringify(report)).not.toMatch(/x\d/)
})
