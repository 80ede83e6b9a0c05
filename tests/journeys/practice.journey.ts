/*
 * These journeys follow specialists: one edits a profile that a client then reads, one goes
 * through the sign-up wizard with interruptions, and one scrolls the tabs of the profile's
 * settings. The first two check the result from the other side, either in the client's view or in
 * the public slots. Steps of the wizard come from `signUpSteps`, while `ask` reads and changes
 * data without the user interface. The order within a journey matters, because later steps look
 * for what earlier ones saved.
 */
import type { Page } from '@playwright/test'
import { arriveAs, ask } from './booking/steps'
import {
  choose,
  fill,
  fillInBilling,
  fillInPerson,
  fillInSignUp,
  nextTo,
  wizard,
  wizardNext,
} from './signUpSteps'
import { expect, sidewaysOverflow, test } from './support'

/**
 * Waits for the message of success, so that a page opened right afterwards can't interrupt the
 * saving.
 */
async function save(page: Page) {
  await page.getByTestId('SAVE_PAGE').click()
  await expect(page.getByText('Information saved successfully!')).toBeVisible()
}

test('clients find the description, the speciality and the course that a specialist adds to the profile', async ({
  page,
}) => {
  await arriveAs(page, 'no-office')
  await page.goto('/provider/profile-settings/about')
  const description = page.getByLabel('Description')
  await expect(description).toContainText('What a session looks like')
  // The text that was stored before must show without its scripts and event handlers.
  await expect(description.locator('script, [onerror], [onclick]')).toHaveCount(0)
  await description.fill('We begin with one quiet evening.')
  await save(page)

  await page.goto('/provider/profile-settings/professional')
  await choose(page, 'Main Specialty', 'Couples therapy')
  await expect(page.getByRole('button', { name: 'Zoom in' })).toBeAttached()
  const address = page.getByLabel('My Office Physical Address')
  await address.fill('horea')
  await page.getByRole('option', { name: 'Strada Horea 31' }).click()
  // The address is extended after an option was chosen. After the reload, the marker and the
  // coordinates must be there along with the longer text.
  await address.fill('Strada Horea 31, floor 2')
  await save(page)
  await page.reload()
  await expect(page.locator('.map-marker')).toBeVisible()
  await expect(page.getByLabel('Geolocation')).toHaveValue(`46°46'41.2"N 23°35'12.8"E`)
  await expect(address).toHaveValue('Strada Horea 31, floor 2')

  await page.goto('/provider/profile-settings/education')
  await page.getByTestId('ADD_NEW').click()
  await fill(page, { Name: 'Working with couples' })
  await choose(page, 'Start date', '2021')
  // The second click of the pair must not add the course again, so exactly one heading is expected
  // below.
  await page.getByRole('button', { name: 'Save changes' }).dblclick()
  await expect(page.getByRole('heading', { name: 'Working with couples' })).toHaveCount(1)

  // The specialist's cookies and local storage are removed first, so that the client starts
  // without them.
  await page.context().clearCookies()
  await page.evaluate(() => localStorage.clear())
  await arriveAs(page, 'client')
  const { content } = await ask(page, '/api/helpstore/v1/specialists?specialities=COUPLE')
  expect(content).toContainEqual(expect.objectContaining({ name: 'Katarzyna Wójcik', speciality: 'COUPLE' }))
  await page.goto('/customer/a/katarzyna-wojcik')
  await page.getByRole('button', { name: 'View 3 more' }).click()
  for (const text of ['We begin with one quiet evening.', 'Couples therapy', 'Working with couples']) {
    await expect(page.getByText(text).first()).toBeVisible()
  }
})

test('a new user leaves the wizard for specialists halfway, resumes it and becomes a specialist', async ({
  page,
}) => {
  test.slow()
  const resume = () => page.getByRole('alert').getByRole('button', { name: 'Continue' }).click()
  // Goes through several steps and checks the width of the page after each. For example,
  // `advance('Education', 'Licenses')` makes two steps and two checks.
  async function advance(...titles: string[]) {
    for (const title of titles) {
      await nextTo(page, title)
      expect(await sidewaysOverflow(page)).toBe(0)
    }
  }

  await page.goto('/en/signup')
  await page.getByRole('button', { name: 'Create a Specialist account' }).click()
  await fillInSignUp(page, 'nora@example.com')
  await page.getByTestId('BTN_SIGNUP').click()
  await resume()

  await wizard(page).getByRole('checkbox').check()
  await advance('Personal')
  await fillInPerson(page, 'Nora', 'Vale')
  await advance('About me')

  await wizard(page).getByLabel('Description').fill('One step at a time.')
  // With `times: 1`, only the first request is aborted. The next attempt to leave this step gets
  // through.
  await page.route('**/specWizard/personal', (route) => route.abort(), { times: 1 })
  await wizardNext(page).click()
  await expect(page.getByText('Server error. Please try again!')).toBeVisible()
  // The phone's Back button leads to the previous step, not out of the app.
  await page.evaluate(() => document.dispatchEvent(new Event('backbutton')))
  await expect(page.getByTestId('USER_NAME')).toBeVisible()
  await advance('About me')
  // The description was typed before the failed request, and must survive both the error and the
  // way back.
  await expect(wizard(page).getByLabel('Description')).toHaveText('One step at a time.')
  await advance('Professional')
  await choose(page, 'Domain', 'Coaching')
  await choose(page, 'Main Specialty', 'Life coaching')
  await advance('Education')

  // The reload discards what the page holds in memory, so "Life coaching" can only show if it was
  // stored elsewhere.
  await page.reload()
  await resume()
  await expect(wizard(page).getByText('Life coaching')).toBeVisible()
  await advance('Education', 'Licenses', 'Membership', 'Documents', 'Settings')
  await wizard(page).getByRole('textbox', { name: 'Default price/session' }).fill('150')
  await advance('Billing info')

  await fillInBilling(page, 'Nora Vale SRL')
  await wizardNext(page).click()
  await expect(page.getByLabel('Email address')).toBeVisible()

  await arriveAs(page, 'new specialist')
  await expect(page).toHaveURL(/\/provider/)
  const week = await ask(page, '/rest/v2/specWizard/availability')
  // Opens one day of the week for bookings, and passes the whole object back with this single
  // change.
  week.weekdays[0].checked = true
  await ask(page, '/rest/v2/specWizard/availability', week)
  const { id } = await ask(page, '/rest/v2/user/details')
  // 14 days of 86,400,000 milliseconds each include every weekday, so the opened day is among them
  // whenever the test runs.
  const { slots } = await ask(page, `/rest/v2/public/availableSlots/${id}?to=${Date.now() + 14 * 86_400_000}`)
  // 150 is the price that was typed in the wizard.
  expect(slots[0]).toMatchObject({ price: 150, currency: 'RON' })
})

test('on a computer, the mouse wheel scrolls a tab of the profile while the pointer rests on "Save"', async ({
  page,
}) => {
  await page.setViewportSize({ width: 1440, height: 700 })
  await arriveAs(page, 'specialist')
  for (const [tab, last] of [
    ['availability', page.getByRole('checkbox', { name: 'Sunday' })],
    ['my-store', page.getByRole('cell', { name: 'Chat cu plată' })],
  ] as const) {
    await page.goto(`/provider/profile-settings/${tab}`)
    await last.waitFor()
    // Without this check, the test would also pass on a tab that is too short to scroll.
    await expect(last).not.toBeInViewport()
    // The browser sends the wheel's event to the element under the pointer, so the button must be
    // hovered first.
    await page.getByTestId('SAVE_PAGE').hover()
    await page.mouse.wheel(0, 5000)
    await expect(last).toBeInViewport()
  }
})
