/*
 * Tests the sign-up form from the outside: each test sets canned replies, opens the form at some
 * query, fills it in and looks at the requests and notices that result. The requests are listed in
 * `asked` and the notices in `told`. Several tests hold back the reply of the e-mail check, to see
 * what happens if the user goes on meanwhile.
 */
import { flushPromises, type VueWrapper } from '@vue/test-utils'
import { beforeEach, expect, it, test, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { notify } from '@/core/notices/notify'
import { pemixAnalytics } from '@/core/analytics/pemixAnalytics'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../../tests/support/replies'
import SignUpForm from './SignUpForm.vue'

// The captcha is solved at once, so its token can be expected in the request.
vi.mock('@/plugins/captcha', () => ({ useCaptcha: () => ({ solve: async () => 'token' }) }))

const signup = 'POST /rest/v2/public/signup'
const inUse = 'POST /rest/v2/public/check'
const company = 'GET /api/customer-company/v1/client/company/benefits/check-email'
/**
 * Replies for an address that can be used: it isn't taken, and the company's reply lacks
 * `usePersonalEmail`, which counts as false. Tests spread this object and replace single replies.
 */
const free = { [inUse]: false, [company]: {}, '*': {} }

const told: unknown[] = []
beforeEach(() => {
  // Emptied in place, because the spies and the tests share this one array.
  told.length = 0
  const tell = (options: unknown) => {
    told.push(options)
    return () => {}
  }
  for (const kind of ['notice', 'error', 'info'] as const) vi.spyOn(notify, kind).mockImplementation(tell)
  // An invite code is kept in a cookie, so without this it would leak from one test into the next.
  for (const cookie of ['ref', 'irf']) document.cookie = `${cookie}=; max-age=0`
})

async function openForm(query = '', props = {}) {
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [{ path: '/signup', name: 'signup', component: SignUpForm }],
  })
  // The query must be in place before the form is mounted, since the invite code and the referrer
  // are read once, during setup.
  await router.push(`/signup${query}`)
  return mountApp(SignUpForm, { router, props: { callback: () => {}, ...props }, plugins: [pemixAnalytics] })
}

/**
 * Types an address and leaves the field, which starts the check before the form is submitted.
 */
async function leaveEmail(form: VueWrapper, email: string) {
  const field = form.get('[data-tst=SIGNUP_EMAIL]')
  await field.setValue(email)
  await field.trigger('focusin')
  await field.trigger('focusout')
  // Quasar waits a moment to see where the focus goes.
  await new Promise((resolve) => setTimeout(resolve))
  await flushPromises()
}

async function submit(form: VueWrapper, password = 'Calm-river-7', acceptsTerms = true) {
  await form.get('[data-tst=SIGNUP_PASSWORD]').setValue(password)
  // Clicks only if the box isn't ticked, because a second `submit` on the same form would
  // otherwise untick it.
  if (acceptsTerms && form.get('[role=checkbox]').attributes('aria-checked') === 'false') {
    await form.get('[data-tst=ACCEPT_TERMS]').trigger('click')
  }
  await form.trigger('submit')
  await flushPromises()
}

// The link's `A%2520B` is decoded twice: the router makes it `A%20B`, and `decodeText` makes that
// `A B`. In the last case both campaign spellings set one field and the later "b" wins. The
// `&amp;` there yields a key that starts with `amp;`, and `%25` becomes a lone percent sign, which
// the second decoding must leave as it is.
it.each([
  ['nothing', '', '', { refCode: null, referrer: null, utmSource: null, utmMedium: null, utmCampaign: null }],
  ['cookies', 'ref=A%2520B irf=friend', '?parent=x', { refCode: 'A%2520B', referrer: 'friend' }],
  [
    'a link, which counts more than the cookie',
    'ref=OLD',
    '?ref=A%2520B&parent=a%20site',
    { refCode: 'A B', referrer: 'a site' },
  ],
  ['the word "undefined"', '', '?parent=undefined', { referrer: null }],
  [
    'misspelt campaign parameters',
    '',
    '?utm_campaing=a&utm_campaign=b&amp;utm_source=%25',
    { utmCampaign: 'b', utmSource: '%' },
  ],
])('tells the back end where the new user came from: %s', async (_, cookies, query, expected) => {
  for (const cookie of cookies.split(' ').filter(Boolean)) document.cookie = cookie
  // Fixes the offset, so the result doesn't depend on the machine's time zone. The form reads it
  // during setup, so this must come before `openForm`.
  vi.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-120)
  const asked = answerRequests({ ...free, '*': true })
  const form = await openForm(query, { isSpec: true })
  await leaveEmail(form, 'nora@example.com')
  await submit(form)

  const account = { username: 'nora@example.com', password: 'Calm-river-7', specialist: true, langCode: 'EN' }
  const sent = asked.filter(({ request }) => request.startsWith(signup))
  expect(sent).toEqual([
    expect.objectContaining({
      request: `${signup}?version=web`,
      body: expect.objectContaining({
        ...account,
        timezoneOffset: -120,
        reCaptchaResp: 'token',
        ...expected,
      }),
    }),
  ])
})

test('keeps the invite code for a later visit', async () => {
  answerRequests({ '*': {} })
  ;(await openForm('?ref=MAYA25')).unmount()
  // This form's address has no `ref`, so the code can only come from the cookie that the first
  // form wrote.
  const field = (await openForm()).get<HTMLInputElement>('[aria-label="Invite code"]')
  expect(field.element.value).toBe('MAYA25')
})

test('on a company’s site, asks for a personal address only after an employee has entered the company’s', async () => {
  vi.stubGlobal('location', new URL('https://norvela.orvia.example/en/signup'))
  answerRequests({ ...free, [company]: { usePersonalEmail: true } })
  const form = await openForm()
  // The company's host alone doesn't bring up the request; the reply of the address check does.
  expect(form.text()).not.toContain('using a personal email address')
  await leaveEmail(form, 'nora@norvela.example')
  expect(form.text()).toContain('using a personal email address')
})

test('ignores the late result of an e-mail check if the user has changed the address meanwhile', async () => {
  const late = laterReply()
  const asked = answerRequests({ ...free, [inUse]: late.reply, [company]: { usePersonalEmail: true } })
  const form = await openForm()
  await leaveEmail(form, 'nora@pelka.example')
  // The company's reply takes effect although the other half of the check is still waiting.
  expect(form.text()).toContain('using a personal email address')

  await form.get('[data-tst=SIGNUP_EMAIL]').setValue('nora@example.com')
  // Says that the old address is in use. The address has changed since, so this must neither show
  // a notice nor mark the new one as taken.
  late.arrive(true)
  await flushPromises()
  expect(told).toEqual([])
  expect(form.text()).not.toContain('using a personal email address')

  answerRequests({ ...free, '*': true })
  await submit(form)
  // `asked` lists what the first set of replies has answered, so this shows that no account was
  // requested before the second set was in place.
  expect(asked.every(({ request }) => !request.startsWith(signup))).toBe(true)
  expect(told).toContainEqual(expect.objectContaining({ text: expect.stringContaining('Account created') }))
})

// The submit itself starts the check here, as the field is never left, and then waits for the late
// reply. The reply is favourable, so only the interruption can stop the sign-up: the new address
// differs from the one submitted, or the closed form's scope is no longer active.
it.each([
  [
    'the e-mail address is changed',
    (form: VueWrapper) => form.get('[data-tst=SIGNUP_EMAIL]').setValue('na@example.com'),
  ],
  ['the form is closed', (form: VueWrapper) => form.unmount()],
])('doesn’t create the account if %s during the check of the address', async (_, interrupt) => {
  const late = laterReply()
  const asked = answerRequests({ ...free, [inUse]: late.reply })
  const form = await openForm()
  await form.get('[data-tst=SIGNUP_EMAIL]').setValue('nroa@example.com')
  await submit(form)
  await interrupt(form)
  late.arrive(false)
  await flushPromises()
  expect(asked.every(({ request }) => !request.startsWith(signup))).toBe(true)
})

/**
 * Only the sign-up is refused. The checks before it pass, so the form gets as far as that request.
 */
const refusal = (body: object, status = 400) => ({ ...free, [signup]: () => Response.json(body, { status }) })
it.each([
  ['exists', refusal({}, 406), 'User already exists!'],
  [
    'is refused with a translation key',
    refusal({ translationKey: 'public.login.phoneNumberUsed' }),
    'Phone number already in use!',
  ],
  ['is refused with a text', refusal({ errorMessage: 'Closed today' }, 403), 'Closed today'],
  ['is refused without a reason', refusal({}, 500), 'Server error. Please try again!'],
  [
    'has a company’s e-mail address',
    { ...free, [company]: { usePersonalEmail: true } },
    'Email address is not valid',
  ],
])('says why when the account %s', async (_, replies, text) => {
  const asked = answerRequests(replies)
  const form = await openForm()
  await form.get('[data-tst=SIGNUP_EMAIL]').setValue('nora@example.com')
  await submit(form)
  // The second try makes sure that a refusal isn't taken for an account of this user: a 406 that
  // comes twice must still not lead to a login.
  await submit(form)
  expect(JSON.stringify(told)).toContain(text)
  expect(asked.some(({ request }) => request.includes('/login'))).toBe(false)
})

// The first password meets all the rules, with P as its capital, but Ș doesn't fit in one byte, so
// `btoa` couldn't encode it.
it.each([
  ['the password has characters that the login can’t send', 'Ștefan-Popa-7', true],
  ['the terms aren’t accepted', 'Calm-river-7', false],
])('creates no account if %s', async (_, password, acceptsTerms) => {
  const asked = answerRequests(free)
  const form = await openForm()
  await leaveEmail(form, 'nora@example.com')
  await submit(form, password, acceptsTerms)
  expect(asked.some(({ request }) => request.startsWith(signup))).toBe(false)
  // One notice, so the user isn't told several things at once.
  expect(told).toHaveLength(1)
})

// In both cases the account may exist after the first try, so the 406 at the second try must lead
// to the login and not to an error.
it.each([
  ['sign-up', signup],
  ['login', 'POST /Auth/login'],
])('signs the user in at the second try if the first try’s %s got no reply', async (_, lost) => {
  const replies: Record<string, unknown> = { ...free, [lost]: new TypeError('offline') }
  const asked = answerRequests(replies)
  const form = await openForm()
  await leaveEmail(form, 'nora@example.com')
  await submit(form)
  expect(JSON.stringify(told)).toContain('Server error. Please try again!')

  // The first try may already have told of the created account, so both lists are emptied to leave
  // only what the second try adds.
  asked.length = told.length = 0
  // Changes the object that was handed to `answerRequests`, so the open form gets the new replies.
  Object.assign(replies, { [signup]: () => Response.json({}, { status: 406 }), 'POST /Auth/login': {} })
  await submit(form)
  expect(JSON.stringify(told)).toContain('Account created')
  expect(asked.some(({ request }) => request === 'POST /Auth/login')).toBe(true)
})
