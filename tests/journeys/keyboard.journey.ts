import { arriveAs, openLastSlot } from './booking/steps'
import { expect, logIn, test } from './support'

// These tests use no mouse. After each step, the focus must be where the user goes on.

test('a filter of the search keeps the focus when it is applied', async ({ page }) => {
  await page.setViewportSize({ width: 1440, height: 900 })
  await logIn(page, 'client')
  await page.getByRole('link', { name: 'Find Specialists', exact: true }).press('Enter')
  await page.getByRole('button', { name: 'Minimum rating' }).press('Enter')
  await page.getByRole('checkbox').first().press('Space')
  await page.getByRole('button', { name: 'Apply' }).press('Enter')
  await expect(page.getByRole('button', { name: '5 Stars' })).toBeFocused()
})

test('the arrow keys choose the day and the place of a booking', async ({ page }) => {
  await arriveAs(page, 'client')
  await openLastSlot(page, 'andrei-munteanu', 2001)
  await page.getByRole('radio', { name: 'Online via Orvia' }).press('ArrowDown')
  await expect(page.getByRole('radio', { name: 'At the Specialist' })).toBeChecked()

  await page.getByRole('textbox', { name: 'Date' }).press('Enter')
  const chosenDay = page.getByRole('dialog', { name: 'Date' }).getByRole('button', { pressed: true })
  await expect(chosenDay).toBeFocused()
  for (const key of ['Tab', 'Shift+Tab']) await page.keyboard.press(key)
  await expect(chosenDay).toBeFocused()

  // On a phone, the calendar is a dialog, which keeps the focus by itself. In a wide window, it isn't.
  await page.keyboard.press('Escape')
  await page.setViewportSize({ width: 1440, height: 900 })
  await page.getByRole('textbox', { name: 'Date' }).press('Enter')
  // Quasar moves the focus once more when the calendar has opened.
  await expect(chosenDay).toBeFocused()
  await page.locator('.q-date__arrow button').last().click()
  // The next year has no free days. Until its month has loaded, Tab would lead to the chosen day.
  await expect(chosenDay).toHaveCount(0)
  await page.keyboard.press('Tab')
  await expect(page.getByRole('button', { name: 'Previous month' })).toBeFocused()
})

test('the link to the app can be sent to any country', async ({ page, website }) => {
  // The app sends this request after hydration.
  await Promise.all([page.waitForRequest(/islogged/), page.goto(`${website}/en/how-it-works`)])
  const country = page.getByRole('combobox', { name: 'Country' })
  await country.press('Enter')
  await expect(page.getByRole('textbox', { name: 'Filter' })).toBeFocused()
  await page.keyboard.type('roma')
  await expect(page.getByRole('option')).toHaveText(['Romania +40'])
  for (const key of ['ArrowDown', 'Enter']) await page.keyboard.press(key)
  await expect(country).toBeFocused()
  await expect(page.getByText('+40', { exact: true })).toBeVisible()
})

test.describe('on an iPad', () => {
  test.use({
    // iPads say that they are Macs.
    userAgent:
      'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/18.0 Safari/605.1.15',
    hasTouch: true,
    viewport: { width: 1180, height: 820 },
  })

  test('the arrow keys choose a country, and the page hydrates without mismatches', async ({
    page,
    website,
  }) => {
    const logged: string[] = []
    page.on('console', (entry) => logged.push(entry.text()))
    await Promise.all([page.waitForRequest(/islogged/), page.goto(`${website}/en/contact`)])
    const country = page.getByRole('combobox', { name: 'Country' })
    await country.press('ArrowDown')
    await page.keyboard.type('fran')
    await expect(page.getByRole('option')).toHaveText(['France'])
    for (const key of ['ArrowDown', 'Enter']) await page.keyboard.press(key)
    await expect(country).toHaveAccessibleDescription('France')
    expect(logged.join()).not.toContain('mismatch')
  })
})
