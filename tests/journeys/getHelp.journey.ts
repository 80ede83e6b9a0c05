/*
 * Sends a request for help as a client and as a visitor, using the same steps in `ask`. The first
 * test watches two signed-in pages side by side, and the second checks what a small screen shows
 * after each step.
 */
import type { Page } from '@playwright/test'
import { enterCredentials, expect } from './support'
import { arrive, test } from './twoUsers'

async function ask(page: Page) {
  await page.getByTestId('LANGUAGE_EN').click()
  await page.getByTestId('DOMAIN_AREA_MEDICAL').click()
  await page.getByRole('button', { name: 'Psychiatry' }).click()
  await page.getByTestId('TOPIC_CONTINUE').click()
  await page
    .getByTestId('MESSAGE')
    .fill('I have slept badly for weeks, and by day I cannot think of anything else.')
  // Two quick clicks, as from an impatient user, must lead on just as one does.
  await page.getByTestId('SEND_MESSAGE').dblclick()
}

test('a client’s request for help reaches specialists, and their answer is in the client’s messages', async ({
  page,
  other,
}) => {
  // The specialist's page is open before the request is sent and is never reloaded, so the request
  // has to appear there by itself.
  await Promise.all([arrive(page, 'client', '/customer/get-help'), arrive(other, 'specialist', '/provider')])
  await ask(page)

  await expect(page.getByText('There were 2 Specialists')).toBeVisible()
  await expect(other.getByText('I have slept badly for weeks').first()).toBeVisible()
  await expect(page.getByText('Who responded 1')).toBeVisible()

  // The answer must not live only in the page's memory.
  await page.reload()
  await expect(page.getByText('Who responded 1')).toBeVisible()
  await page.getByRole('button', { name: 'Check your messages' }).click()
  await expect(page.getByText('Adela Nistor')).toBeVisible()
})

test('on a phone, a visitor sees the login and the answer to her request, and not what is below them', async ({
  page,
  website,
}) => {
  await page.setViewportSize({ width: 390, height: 664 })
  await page.goto(`${website}/en/get-help`)
  await ask(page)
  const logIn = page.locator('.account-step').getByRole('link', { name: 'Sign in' })
  // This scrolls the page down to the link, so a scroll position that was kept would leave the
  // next heading out of view.
  await logIn.evaluate((link) => link.scrollIntoView())
  await logIn.click()
  await expect(page.getByRole('heading', { name: 'Welcome back' })).toBeInViewport()
  await enterCredentials(page, 'client')
  await expect(page.getByRole('heading', { name: 'A Specialist will contact you' })).toBeInViewport()
})
