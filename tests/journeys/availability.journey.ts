import type { Locator, Page } from '@playwright/test'
import { arriveAs } from './booking/steps'
import { expect, failNext, sidewaysOverflow, test } from './support'

// Neither zone changes its clocks, so the hours hold in every week of the year.
const [hisZone, farZone] = ['Europe/Istanbul', 'Asia/Tokyo']
test.use({ timezoneId: hisZone })

/** The first Tuesday after today, and those that follow, as days of his calendar. */
function tuesday(weeksLater: number): Date {
  const day = new Date(new Date().toLocaleDateString('en-US', { timeZone: hisZone }))
  day.setDate(day.getDate() + ((8 - day.getDay()) % 7) + 1 + 7 * weeksLater)
  return day
}

async function pickHour(page: Page, field: Locator, hour: number) {
  await field.click()
  // The dial is hit by position, so it must have stopped growing.
  await expect(page.locator('.q-dialog__inner:not([class*=enter-active]) .q-time')).toBeVisible()
  const place = await page
    .locator('.q-time__clock-position')
    .getByText(`${hour}`, { exact: true })
    .boundingBox()
  await page.mouse.click(place!.x + place!.width / 2, place!.y + place!.height / 2)
  await page.getByRole('button', { name: 'OK' }).click()
  // Until it is gone, the dialog may still take the focus back to its field.
  await expect(page.locator('.q-dialog')).toHaveCount(0)
  await expect(field).toHaveValue(`${hour}:00`)
}

async function pickDay(page: Page, field: Locator, day: Date) {
  const shownMonth = Number((await field.inputValue()).slice(3, 5)) - 1
  await field.click()
  if (day.getMonth() !== shownMonth) await page.getByRole('button', { name: 'Next month' }).click()
  await expect(page.locator('.q-date__calendar-days')).toHaveCount(1)
  await page.locator('.q-date__calendar-item--in').getByText(`${day.getDate()}`, { exact: true }).click()
  await expect(page.locator('.q-dialog')).toHaveCount(0)
}

async function openSlots(page: Page) {
  await arriveAs(page, 'client')
  await page.goto('/customer/a/andrei-munteanu')
  await page.locator('.profile-actions').getByRole('button', { name: 'Book now' }).click()
}

function timesOn(page: Page, day: Date) {
  const name = `${String(day.getDate()).padStart(2, '0')} ${day.toLocaleDateString('en-US', { month: 'short' })}`
  return page.locator('.slots-calendar').getByRole('group', { name }).getByRole('button')
}

test('the hours, the price and the absence that he sets are what clients can book', async ({
  page,
  browser,
  baseURL,
}) => {
  await arriveAs(page, 'specialist')
  await page.goto('/provider/profile-settings/availability')
  await page.getByLabel('Session Duration').fill('45')
  for (const name of ['Monday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday']) {
    await page.getByRole('checkbox', { name }).uncheck()
  }
  const day = page.getByRole('group', { name: 'Tuesday' })
  await day.getByRole('button', { name: 'Delete' }).click()
  await pickHour(page, day.getByLabel('From'), 10)
  await pickHour(page, day.getByLabel('To', { exact: true }), 13)
  const price = day.getByLabel('Price')
  await price.clear()
  await price.pressSequentially('275,50')
  // Scrolling on with the pointer on the field leaves the price alone.
  await price.hover()
  await page.mouse.wheel(0, 100)
  expect(await sidewaysOverflow(page)).toBe(0)

  await page.getByTestId('TAB_OUT_OF_OFFICE').click()
  const absence = page.getByRole('group', { name: 'Out of office' })
  await absence.getByRole('checkbox').check()
  await pickDay(page, absence.getByLabel('Until date'), tuesday(1))
  await pickDay(page, absence.getByLabel('From'), tuesday(1))

  // A failure loses nothing.
  await failNext(page, '/rest/v2/specWizard/availability')
  await page.getByTestId('SAVE_PAGE').click()
  await expect(page.getByText('This request was told to fail')).toBeVisible()
  await page.getByTestId('SAVE_PAGE').click()
  await expect(page.getByText('Information saved successfully!')).toBeVisible()

  for (const [timezoneId, times] of [
    [hisZone, ['10:00', '10:45', '11:30', '12:15']],
    [farZone, ['16:00', '16:45', '17:30', '18:15']],
  ] as const) {
    const hers = await browser.newPage({ baseURL, timezoneId })
    await openSlots(hers)
    await expect(timesOn(hers, tuesday(2))).toHaveText([...times])
    await expect(timesOn(hers, tuesday(1))).toHaveCount(0)
    await timesOn(hers, tuesday(2)).last().click()
    await hers.getByRole('button', { name: 'Confirm' }).click()
    await expect(hers.getByTestId('INFO_TOTAL_PRICE')).toHaveText('275.5 RON')
    await hers.close()
  }
})
