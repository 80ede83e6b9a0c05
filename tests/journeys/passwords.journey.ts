/*
 * A user asks for instructions on the login page, opens the link from the outbox, sets a new
 * password and logs in with it.
 */
import type { Page } from '@playwright/test'
import { enterCredentials, expect, test } from './support'

const newPassword = 'Quiet-lake-9'

async function mailedLink(page: Page): Promise<string> {
  const { outbox }: { outbox: { link: string }[] } = await (await page.request.get('/_local.json')).json()
  // The first mail is taken for the one just requested, so call this only after "Check your email"
  // shows. If the outbox is empty, this line throws.
  return outbox[0]!.link
}

test('a user who forgot the password sets a new one with a link in an email', async ({ page }) => {
  await page.goto('/en/login')
  await page.getByLabel('Email address').fill('hannah@example.com')
  await page.getByRole('button', { name: 'Continue', exact: true }).click()
  await page.getByRole('link', { name: 'Forgot your password?' }).click()

  await page.getByLabel('Email address').fill('hannah@example.com')
  await page.getByRole('button', { name: 'Send instructions' }).click()
  await expect(page.getByRole('heading', { name: 'Check your email' })).toBeVisible()

  await page.goto(await mailedLink(page))
  await page.getByRole('textbox', { name: 'Password' }).fill(newPassword)
  await page.getByRole('button', { name: 'Reset password' }).click()
  await page.getByRole('link', { name: 'Continue' }).click()

  // Passing the new password makes this login depend on the reset before it.
  await enterCredentials(page, 'survey', newPassword)
  await expect(page).toHaveURL(/\/customer$/)
})
