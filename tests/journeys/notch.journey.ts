import type { Page } from '@playwright/test'
import { expect, logIn, test } from './support'

const NOTCH = 47

/** What the phone's edges take of the screen, as the app is told. */
async function hold(page: Page, how: 'upright' | 'sideways') {
  const isUpright = how === 'upright'
  await page.setViewportSize(isUpright ? { width: 390, height: 844 } : { width: 844, height: 390 })
  const [top, left] = isUpright ? [NOTCH, 0] : [0, NOTCH]
  // Important, since after each turn the browser's stand-in for the phone says that there is no notch.
  await page.addStyleTag({
    content: `:root { --notch-inset-top: ${top}px !important; --notch-inset-left: ${left}px !important }`,
  })
}

test('a phone with a notch can be turned, and hides neither text nor buttons', async ({ page }) => {
  await logIn(page, 'company')
  await expect(page.locator('.campaigns-banner')).toBeVisible()

  await hold(page, 'sideways')
  for (const part of [page.getByRole('button', { name: 'Menu' }), page.getByRole('heading', { level: 2 })])
    await expect.poll(async () => (await part.first().boundingBox())!.x).toBeGreaterThanOrEqual(NOTCH)

  await page.goto('/customer/messages/chat-page/2001')
  await hold(page, 'sideways')
  await hold(page, 'upright')
  // The header, now higher, moves the conversation down.
  await page.getByRole('button', { name: 'Back' }).click()
  await expect(page).toHaveURL(/messages$/)
})
