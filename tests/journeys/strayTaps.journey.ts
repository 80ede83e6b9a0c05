import type { Locator, Page } from '@playwright/test'
import { arriveAs, bookButton } from './booking/steps'
import { expect, test } from './support'

test.use({ hasTouch: true })

/**
 * Taps several times at the same place, as fast as a finger does. Each tap carries the time at which it should happen,
 * since a busy machine may be late.
 */
async function tapQuickly(target: Locator, times: number): Promise<void> {
  const page = target.page()
  const phone = await page.context().newCDPSession(page)
  // The trial waits until the element doesn't move and can be tapped.
  await target.tap({ trial: true })
  const { x, y, width, height } = (await target.boundingBox())!
  const touchPoints = [{ x: x + width / 2, y: y + height / 2 }]
  const pause = 300
  for (let timestamp = Date.now() / 1000; times > 0; times--, timestamp += pause / 1000) {
    await phone.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints, timestamp })
    await phone.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp })
    await page.waitForTimeout(pause)
  }
}

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

interface Place {
  open: (page: Page) => Promise<unknown>
  tapped: (page: Page) => Locator
  /** What the first tap opens. The others must leave it open. */
  opened: (page: Page) => Locator
  /** How often it is tapped. By default, twice. */
  times?: number
}

const places: Record<string, Place> = {
  'the link under the password': {
    async open(page) {
      await page.goto('/en/login')
      await page.getByLabel('Email address').fill('maya@example.com')
    },
    tapped: (page) => button(page, 'Continue'),
    opened: (page) => page.getByRole('textbox', { name: 'Password' }),
  },
  'the bottom bar under a booking': {
    async open(page) {
      await arriveAs(page, 'client')
      await page.goto('/customer/a/andrei-munteanu')
      await page.locator('.profile-actions').getByRole('button', { name: 'Book now' }).tap()
      await page
        .locator('.slots-calendar')
        .getByRole('button', { name: /^\d\d:\d\d$/ })
        .last()
        .tap()
    },
    tapped: (page) => button(page, 'Confirm'),
    opened: bookButton,
  },
  'the page behind a confirmation': {
    async open(page) {
      await arriveAs(page, 'client')
      await page.goto('/customer/journal')
      await page.getByRole('button', { name: 'Actions' }).first().tap()
    },
    tapped: (page) => page.getByRole('menuitem', { name: 'Delete' }),
    opened: (page) => button(page, 'OK'),
  },
  'the answer to the next question': {
    async open(page) {
      await arriveAs(page, 'client')
      await page.goto('/customer/tests/insomnia')
      await button(page, 'Take the test').tap()
    },
    tapped: (page) => button(page, 'Never'),
    opened: (page) => page.getByText('Question 2', { exact: true }),
    // An answer is shown for a moment before the next question replaces it.
    times: 3,
  },
}

for (const [name, { open, tapped, opened, times = 2 }] of Object.entries(places)) {
  test(`an impatient finger doesn’t hit ${name}`, async ({ page }) => {
    await open(page)
    await tapQuickly(tapped(page), times)
    await expect(opened(page)).toBeVisible()
    // If the last tap has hit something, this time is enough to see it.
    await page.waitForTimeout(800)
    await expect(opened(page)).toBeVisible()
  })
}

test('every tap on the same button counts, however quick', async ({ page }) => {
  await arriveAs(page, 'client')
  await page.goto('/customer/appointments/calendar')
  const title = page.locator('.calendar__title')
  const month = new Date(`1 ${await title.textContent()}`)
  month.setMonth(month.getMonth() + 5)
  await tapQuickly(button(page, 'Next Month'), 5)
  await expect(title).toHaveText(month.toLocaleDateString('en', { month: 'long', year: 'numeric' }))
})
