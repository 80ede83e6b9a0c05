import type { Page } from '@playwright/test'
import { expect, logIn, test } from './support'

const NOTCH = 47

/** Turns the phone, and tells the app how many pixels its notch covers. */
async function turn(page: Page, how: 'upright' | 'sideways') {
  const isUpright = how === 'upright'
  await page.setViewportSize(isUpright ? { width: 390, height: 844 } : { width: 844, height: 390 })
  const [top, left] = isUpright ? [NOTCH, 0] : [0, NOTCH]
  // `!important` keeps these values. After each turn, the local replacement for Cordova reports that there is no notch.
  await page.addStyleTag({
    content: `:root { --notch-inset-top: ${top}px !important; --notch-inset-left: ${left}px !important }`,
  })
}

test('the notch of a phone covers neither text nor buttons, even after the phone is turned', async ({
  page,
}) => {
  await logIn(page, 'company')
  await expect(page.locator('.campaigns-banner')).toBeVisible()

  await turn(page, 'sideways')
  for (const part of [page.getByRole('button', { name: 'Menu' }), page.getByRole('heading', { level: 2 })])
    await expect.poll(async () => (await part.first().boundingBox())!.x).toBeGreaterThanOrEqual(NOTCH)

  await page.goto('/customer/messages/chat-page/2001')
  await turn(page, 'sideways')
  await turn(page, 'upright')
  // The header is now higher. It must move the conversation down, and not cover its Back button.
  await page.getByRole('button', { name: 'Back' }).click()
  await expect(page).toHaveURL(/messages$/)
})
