import type { Locator, Page } from '@playwright/test'
import { expect, logIn, sentCodes, test } from './support'

const save = (page: Page) => page.getByRole('dialog').getByRole('button', { name: /^Save/ })

test('a client must accept new terms and verify a phone number before using the app', async ({ page }) => {
  await logIn(page, 'new-terms')
  const dialog = page.getByRole('dialog')
  await dialog.getByRole('button', { name: 'Continue' }).click()
  await page.keyboard.press('Escape')

  await save(page).click()
  await expect(page.getByText(/You need to read and agree/)).toBeVisible()
  for (const box of await dialog.getByRole('checkbox').all()) await box.check()
  await save(page).click()

  await dialog.getByLabel('Phone country code').fill('ukr')
  await page.getByRole('option', { name: 'Ukraine (+380)' }).click()
  await dialog.getByLabel('Phone number').fill('067 123 45 67')
  await save(page).click()

  await expect(dialog.getByLabel('SMS code')).toBeVisible()
  await dialog.getByLabel('SMS code').fill((await sentCodes(page))[0]!)
  await save(page).click()

  await expect(page).toHaveURL(/\/customer$/)
  await expect(dialog).toBeHidden()
  await page.goto('/customer/appointments')
  await expect(page).toHaveURL(/appointments/)
})

/** Returns the position of an element once it hasn't moved for twenty frames. */
const placeAtRest = (locator: Locator) =>
  locator.evaluate(async (element) => {
    for (let stillFrames = 0; stillFrames < 20;) {
      const { y } = element.getBoundingClientRect()
      await new Promise(requestAnimationFrame)
      stillFrames = element.getBoundingClientRect().y === y ? stillFrames + 1 : 0
    }
    return element.getBoundingClientRect().toJSON() as DOMRect
  })

test.describe('on a touch screen', () => {
  test.use({ hasTouch: true })

  test('each checkbox that a notice asks for can be ticked while the notice is shown', async ({ page }) => {
    await logIn(page, 'new-terms')
    await page.getByRole('dialog').getByRole('button', { name: 'Continue' }).click()
    const notice = page.getByRole('alert').filter({ hasText: 'You need to read and agree' })

    // The last checkbox on the page is tested first. It needs extra space below it, even when the first notice appears.
    const names = [/Cookies/, /Privacy/, /Terms/]
    for (const name of names) await page.getByRole('checkbox', { name }).check()
    for (const name of names) {
      const box = page.getByRole('checkbox', { name })
      await box.uncheck()
      await save(page).tap()
      const { y: noticeTop } = await placeAtRest(notice)
      const { x, y, width, height } = await placeAtRest(box)
      expect(y + height, `the lower edge of ${name}`).toBeLessThan(noticeTop)
      // The tap goes to a position, because a tap on the element would first scroll it to where nothing covers it.
      await page.touchscreen.tap(x + width / 2, y + height / 2)
      await expect(box).toBeChecked()
      await expect(notice).toBeHidden()
    }
  })
})
