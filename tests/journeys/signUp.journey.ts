/*
 * Covers sign-up for both kinds of account, from the form to the first page after it. The tests
 * share `fillInSignUp` and the `create` button, and differ in what happens around the click: a
 * double click, a refused address, a broken request or a recorded event. Listeners and routes are
 * set up before the click, because the page is left soon after it.
 */
import type { Page } from '@playwright/test'
import { fillInSignUp } from './signUpSteps'
import { expect, test } from './support'

const create = (page: Page) => page.getByTestId('BTN_SIGNUP')

test('a new user signs up as a client and chooses interests', async ({ page }) => {
  await page.goto('/')
  await page.getByTestId('SWITCH_TO_SIGNUP').click()
  await fillInSignUp(page, 'nora@example.com')
  // The document opens over the form, which stays filled in.
  await page.getByRole('link', { name: 'Terms and Conditions' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click()

  // Collects the sign-up requests, so that the double click below can be shown to send just one.
  const sent: string[] = []
  page.on('request', (request) => void (request.url().includes('/signup?') && sent.push(request.url())))
  // The wait starts together with the double click, since the request for the next page could
  // otherwise pass unnoticed.
  await Promise.all([page.waitForRequest(/\/customer\?ref=new_signup$/), create(page).dblclick()])
  expect(sent).toHaveLength(1)

  const slides = page.getByRole('dialog')
  // Five clicks lead from the first slide to the sixth, where the choices are made.
  for (let slide = 1; slide < 6; slide++) await slides.getByRole('button', { name: 'Next' }).click()
  await slides.getByRole('button', { name: 'Coaching' }).click()
  await slides.getByRole('button', { name: 'Get started' }).click()
  // One choice is not enough: with just "Coaching" the dialog stays open and asks for more, and
  // adding "Video sessions" lets it close.
  await expect(page.getByText('Please select interests and services')).toBeVisible()
  await slides.getByRole('button', { name: 'Video sessions' }).click()
  await slides.getByRole('button', { name: 'Get started' }).click()
  await expect(slides).toBeHidden()

  // `toBeHidden` succeeds at once if the dialog hasn't appeared yet. Waiting for the network and
  // the heading gives it the time to show up wrongly.
  await page.reload({ waitUntil: 'networkidle' })
  await expect(page.getByRole('heading', { name: 'Client Dashboard' })).toBeVisible()
  await expect(slides).toBeHidden()
})

test('a new user signs up as a specialist', async ({ page }) => {
  await page.goto('/en/signup')
  await page.getByRole('button', { name: 'Create a Specialist account' }).click()
  await fillInSignUp(page, 'oskar@example.com')
  await Promise.all([page.waitForRequest(/\/customer\?ref=new_specialist_signup$/), create(page).click()])
  await expect(page.getByText('Continue to become an Orvia Specialist')).toBeVisible()
})

test('a failed sign-up shows the reason, and can be tried again', async ({ page }) => {
  await page.goto('/en/signup')

  await fillInSignUp(page, 'maya@example.com')
  await create(page).click()
  await expect(page.getByText('Email address already in use!').first()).toBeVisible()

  // The form is still open after the refusal, and `fill` replaces the old address, so no reload is
  // needed.
  await fillInSignUp(page, 'nora@pelka.example')
  await create(page).click()
  await expect(page.getByText('Email address is not valid')).toBeVisible()
  await expect(page.getByText(/create your account using a personal email/)).toBeVisible()

  await fillInSignUp(page, 'petra@example.com')
  // `times: 1` breaks one request. The second press then gets through with the form as it was,
  // without filling it in again.
  await page.route('**/signup?*', (route) => route.abort(), { times: 1 })
  await create(page).click()
  await expect(page.getByText('Server error. Please try again!')).toBeVisible()

  await create(page).click()
  await expect(page).toHaveURL(/\/customer/)
})

/**
 * Replaces the tag manager's `dataLayer`. The first record of each event is stored in `sessionStorage`, so that the
 * test can read it after the page has changed.
 */
async function watchDataLayer(page: Page) {
  await page.addInitScript(() => {
    // `??=` keeps the first record: if an event is pushed twice, the second push changes nothing.
    const push = (record: { event?: string }) =>
      (sessionStorage[`${record.event}`] ??= JSON.stringify(record))
    Object.assign(window, { dataLayer: { push } })
  })
  // The function runs in the browser, so the event's name has to be passed as an argument. An
  // event that was never pushed gives `null`, which fails the comparison.
  return (event: string) => page.evaluate((name) => JSON.parse(sessionStorage.getItem(name) ?? 'null'), event)
}

for (const [path, event, fields] of [
  ['signup', 'newClientAccount', { user_type: 'client', clientCompany: 'pemix' }],
  ['signup-specialist', 'newSpecialistAccount', { user_type: 'specialist' }],
] as const) {
  test(`the event ${event} is sent to the tag manager before the page is left`, async ({ page }) => {
    // The replacement must be installed before the first `goto`, because an init script takes
    // effect from the next navigation on.
    const heard = await watchDataLayer(page)
    await page.goto(`/en/${path}`)
    await fillInSignUp(page, 'nora@example.com')
    await create(page).click()
    await expect(page).toHaveURL(/\/customer/)
    expect(await heard(event)).toMatchObject({ path, userId: expect.any(String), ...fields })
  })
}

for (const fate of ['fails', 'gets no reply']) {
  test(`a new user can enter the app even if the request for the user’s details ${fate}`, async ({
    page,
  }) => {
    await page.goto('/en/signup')
    await fillInSignUp(page, 'nora@example.com')
    // In the second case the handler returns without answering the route, so the request stays
    // pending. Entering the app therefore must not depend on its end, whether good or bad.
    await page.route('**/user/details/', (route) => fate === 'fails' && route.abort(), { times: 1 })
    await create(page).click()
    await expect(page).toHaveURL(/\/customer(\?ref=new_signup)?$/)
  })
}
