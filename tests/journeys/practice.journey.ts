import type { Page } from '@playwright/test'
import { arriveAs, ask } from './booking/steps'
import { expect, sidewaysOverflow, test } from './support'

async function choose(page: Page, label: string, option: string) {
  await page.getByRole('combobox', { name: label }).click()
  await page.getByRole('option', { name: option, exact: true }).click()
  await expect(page.getByRole('listbox')).toBeHidden()
}

async function fill(page: Page, fields: Record<string, string>) {
  for (const [name, text] of Object.entries(fields))
    await page.getByRole('textbox', { name }).first().fill(text)
}

async function save(page: Page) {
  await page.getByTestId('SAVE_PAGE').click()
  await expect(page.getByText('Information saved successfully!')).toBeVisible()
}

test('what a specialist writes, practises and puts on the map is what a client finds', async ({ page }) => {
  await arriveAs(page, 'no-office')
  await page.goto('/provider/profile-settings/about')
  const description = page.getByLabel('Description')
  await expect(description).toContainText('What a session looks like')
  await expect(description.locator('script, [onerror], [onclick]')).toHaveCount(0)
  await description.fill('We begin with one quiet evening.')
  await save(page)

  await page.goto('/provider/profile-settings/professional')
  await choose(page, 'Main Specialty', 'Couples therapy')
  await expect(page.getByRole('button', { name: 'Zoom in' })).toBeAttached()
  const address = page.getByLabel('My Office Physical Address')
  await address.fill('horea')
  await page.locator('.pac-container').getByText('Strada Horea 31').click()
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
  await page.getByRole('button', { name: 'Save changes' }).dblclick()
  await expect(page.getByRole('heading', { name: 'Working with couples' })).toHaveCount(1)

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

test('a newcomer leaves the wizard halfway, resumes it and becomes a specialist', async ({ page }) => {
  test.slow()
  const wizard = page.locator('.specialist-wizard')
  const resume = () => page.getByRole('alert').getByRole('button', { name: 'Continue' }).click()
  const nextButton = wizard.getByRole('button', { name: 'Next', exact: true })
  async function nextTo(title: string) {
    await nextButton.click()
    await expect(wizard.locator('.pemix-modal__title')).toHaveText(title)
    expect(await sidewaysOverflow(page)).toBe(0)
  }

  await page.goto('/en/signup')
  await page.getByRole('button', { name: 'Create a Specialist account' }).click()
  const checks = [/public\/check$/, /check-email/].map((address) => page.waitForResponse(address))
  await page.getByTestId('SIGNUP_EMAIL').fill('nora@example.com')
  await page.getByTestId('SIGNUP_PASSWORD').fill('Calm-river-8')
  await page.getByRole('checkbox').check()
  await Promise.all(checks)
  await expect(page.getByTestId('BTN_SIGNUP').locator('.q-spinner')).toBeHidden()
  await page.getByTestId('BTN_SIGNUP').click()
  await resume()

  await wizard.getByRole('checkbox').check()
  await nextTo('Personal')
  for (const [id, name] of Object.entries({ USER_TIMEZONE_COUNTRY: 'Europe', USER_TIMEZONE_CITY: 'Oslo' })) {
    await page.locator(`input[data-tst="${id}"]`).fill(name)
    await page.getByRole('option', { name, exact: true }).click()
  }
  await page.getByTestId('USER_NAME').fill('Nora')
  await page.getByTestId('USER_SURNAME').fill('Vale')
  await choose(page, 'Country *', 'Albania')
  await fill(page, { State: 'Tirana', City: 'Tirana', 'Address *': 'Rruga e Re 4', ZIP: '1001' })
  await choose(page, 'Gender', 'Female')
  await page.getByTestId('USER_BIRTH_DATE').click()
  await page.locator('.q-date__calendar-item--in').first().click()
  await nextTo('About me')

  await wizard.getByLabel('Description').fill('One step at a time.')
  await page.route('**/specWizard/personal', (route) => route.abort(), { times: 1 })
  await nextButton.click()
  await expect(page.getByText('Server error. Please try again!')).toBeVisible()
  // The phone's Back leads to the step before, not out of the app.
  await page.evaluate(() => document.dispatchEvent(new Event('backbutton')))
  await expect(page.getByTestId('USER_NAME')).toBeVisible()
  await nextTo('About me')
  await expect(wizard.getByLabel('Description')).toHaveText('One step at a time.')
  await nextTo('Professional')
  await choose(page, 'Domain', 'Coaching')
  await choose(page, 'Main Specialty', 'Life coaching')
  await nextTo('Education')

  await page.reload()
  await resume()
  await expect(wizard.getByText('Life coaching')).toBeVisible()
  for (const title of ['Education', 'Licenses', 'Membership', 'Documents', 'Settings']) await nextTo(title)
  await wizard.getByRole('spinbutton', { name: 'Default price/session' }).fill('150')
  await nextTo('Billing info')

  await fill(page, { Company: 'Nora Vale SRL', 'Tax ID': 'RO123', 'Registration number': 'J12/3/2024' })
  await choose(page, 'Country *', 'Romania')
  await choose(page, 'State', 'Alba')
  await fill(page, { City: 'Blaj', 'Address *': 'Strada Nouă 4', ZIP: '515400' })
  await fill(page, { 'Invoice code': 'NV', 'Invoice number': '0000' })
  await choose(page, 'Currency', 'RON')
  await fill(page, { 'Bank account': 'RO49LOCL0001', 'Bank name': 'Banca Locală' })
  await nextButton.click()
  await expect(page.getByLabel('Email address')).toBeVisible()

  await arriveAs(page, 'new specialist')
  await expect(page).toHaveURL(/\/provider/)
  const week = await ask(page, '/rest/v2/specWizard/availability')
  week.weekdays[0].checked = true
  await ask(page, '/rest/v2/specWizard/availability', week)
  const { id } = await ask(page, '/rest/v2/user/details')
  const { slots } = await ask(page, `/rest/v2/public/availableSlots/${id}?to=${Date.now() + 14 * 86_400_000}`)
  expect(slots[0]).toMatchObject({ price: 150, currency: 'RON' })
})
