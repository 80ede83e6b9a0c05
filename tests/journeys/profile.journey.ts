/*
 * These journeys read a specialist's profile as a client or a visitor, go on to a booking or to
 * the testimonials, and come back. Most of them check the position of the page or its URL after
 * Back, because the profile is longer than the screen and its URL can carry a section or an
 * appointment. `open` logs in before it goes to a profile, and `times` finds the buttons of the
 * calendar.
 */
import type { Page } from '@playwright/test'
import { expect, logIn, sidewaysOverflow, test } from './support'

/**
 * The login must have reached the customer's area before the next address is opened, or this
 * navigation could interrupt it. `path` may include a query or a section, as in
 * `ilinca-dobrescu?book=2002-1`.
 */
async function open(page: Page, path: string) {
  await logIn(page, 'client')
  await expect(page).toHaveURL(/\/customer/)
  await page.goto(`/customer/a/${path}`)
}

const times = (page: Page) => page.locator('.slots-calendar').getByRole('button', { name: /^\d\d:\d\d$/ })

test('a client reads a specialist’s profile, picks a time and goes on to the booking', async ({ page }) => {
  await open(page, 'ilinca-dobrescu')
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Ilinca Dobrescu')
  await page.getByRole('tab', { name: 'About me' }).click()
  await expect(page.getByText('Anxiety is loud')).toBeInViewport()

  await page.getByRole('button', { name: 'Book now' }).last().click()
  const confirm = page.getByRole('button', { name: 'Confirm' })
  await expect(confirm).toBeDisabled()
  // With the keyboard, "Confirm" is quickly reached, because Tab skips the other times and the hidden days.
  await page.getByRole('group', { name: 'Tomorrow' }).getByRole('button').nth(1).focus()
  // Enter picks the focused time, which enables "Confirm". Exactly three presses of Tab must then
  // lead to it.
  for (const key of ['Enter', 'Tab', 'Tab', 'Tab']) await page.keyboard.press(key)
  await expect(confirm).toBeFocused()
  await confirm.press('Enter')
  await expect(page).toHaveURL(/\/booking\/ilinca-dobrescu\/slot\/\d+$/)
})

test('on a wide screen, one click on a time opens the booking, and Back returns to the profile', async ({
  page,
}) => {
  await page.setViewportSize({ width: 1440, height: 900 })
  await open(page, 'elena-voicu')
  await times(page).first().click()
  await expect(page).toHaveURL(/\/booking\/elena-voicu\/app\/2003-\d+$/)
  await page.goBack()
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Elena Voicu')
})

// Creates one test for each section. Both sections must give the same result, although the URL
// asks for different places.
for (const section of ['overview', 'testimonials']) {
  test(`Back from the testimonials shows the top of the profile, even if its URL ended with #${section}`, async ({
    page,
  }) => {
    const offset = () => page.evaluate(() => window.scrollY)
    await open(page, `ilinca-dobrescu#${section}`)
    await page.locator('#testimonials').getByRole('link', { name: 'View all' }).click()
    // Scrolls to the sixth testimonial. If the offset were still 0 here, the check after Back
    // would prove nothing.
    await page.locator('#testimonials article').nth(5).scrollIntoViewIfNeeded()
    expect(await offset()).toBeGreaterThan(0)

    await page.goBack()
    await expect(page.getByRole('tab', { name: 'About me' })).toBeVisible()
    // The position may change shortly after the content shows, so it is polled.
    await expect.poll(offset).toBe(0)
  })
}

test('more testimonials load at the end of their list, but not at the end of the page', async ({ page }) => {
  // On a higher screen, the end of the list is near from the start.
  await page.setViewportSize({ width: 390, height: 500 })
  await open(page, 'ilinca-dobrescu/testimonials')
  const testimonials = page.locator('#testimonials article')
  await expect(testimonials).toHaveCount(10)
  await page.keyboard.press('End')
  await expect.poll(() => page.evaluate(() => scrollY)).toBeGreaterThan(2000)
  // That nothing loads can't be awaited. Without this pause, the count would still be 10 just
  // because a reply was on its way.
  await page.waitForTimeout(500)
  await expect(testimonials).toHaveCount(10)
  // Only now is the end of the list in view, and the count goes from 10 to 18.
  await testimonials.last().scrollIntoViewIfNeeded()
  await expect(testimonials).toHaveCount(18)
})

test('Back from a page that is linked below the testimonials returns to this link', async ({
  page,
  website,
}) => {
  await page.goto(`${website}/en/a/ilinca-dobrescu/testimonials`)
  const testimonials = page.locator('#testimonials article')
  await testimonials.last().scrollIntoViewIfNeeded()
  await expect(testimonials).toHaveCount(18)
  const link = page.locator('.similar-specialists').getByRole('link').last()
  await link.click()
  // Waits until the other page has replaced the testimonials. Otherwise the count after Back could
  // be taken from the old page.
  await expect(testimonials).toHaveCount(0)
  await page.goBack()
  // All 18 must be there again, not just the first 10, because the link is below them.
  await expect(testimonials).toHaveCount(18)
  await expect(link).toBeInViewport()
})

test('a link to an appointment opens its booking, but not again after Back', async ({ page }) => {
  await open(page, 'ilinca-dobrescu?book=2002-1')
  await expect(page).toHaveURL(/\/booking\/ilinca-dobrescu\/app\/2002-1$/)
  await page.goBack()
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Ilinca Dobrescu')
  // The pattern leaves no room for `?book=…` between the name and the section. If the parameter
  // stayed, the profile could open the booking again.
  await expect(page).toHaveURL(/ilinca-dobrescu#overview$/)
})

test('text that a specialist pasted fits the phone and keeps its format, but loses scripts and login tokens', async ({
  page,
}) => {
  await open(page, 'katarzyna-wojcik')
  await page.getByRole('button', { name: 'Show more', expanded: false }).click()
  await page.getByText('More on my own page').click({ position: { x: 5, y: 5 } })
  await expect(page.getByRole('listitem').filter({ hasText: 'ten minutes to arrive' })).toBeVisible()
  await expect(page).toHaveTitle(/Orvia/)
  // Nothing may follow `/customer`, so a token left in the link's query would fail this check.
  await expect(page.getByRole('link', { name: 'my guide' })).toHaveAttribute('href', /\/customer$/)

  const lastCell = page.getByRole('columnheader', { name: 'Friday' })
  await lastCell.scrollIntoViewIfNeeded()
  // The table's last column can be brought completely into view, yet the page itself must not
  // become wider than the screen.
  await expect(lastCell).toBeInViewport({ ratio: 1 })
  expect(await sidewaysOverflow(page)).toBe(0)
})
