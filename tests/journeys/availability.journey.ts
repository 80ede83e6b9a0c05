import type { Locator, Page } from '@playwright/test'
import { arriveAs } from './booking/steps'
import { expect, failNext, sidewaysOverflow, test } from './support'

// Neither time zone has daylight saving time, so the expected hours are right all year round.
const [specialistZone, distantZone] = ['Europe/Istanbul', 'Asia/Tokyo']
test.use({ timezoneId: specialistZone })

/** Returns the first Tuesday after today in the specialist's time zone, or the one that is `weeksLater` weeks later. */
function tuesday(weeksLater: number): Date {
  const day = new Date(new Date().toLocaleDateString('en-US', { timeZone: specialistZone }))
  day.setDate(day.getDate() + ((8 - day.getDay()) % 7) + 1 + 7 * weeksLater)
  return day
}

async function pickHour(page: Page, field: Locator, hour: number) {
  await field.click()
  // The hour is clicked by its position, so the dialog must have finished opening.
  await expect(page.locator('.q-dialog__inner:not([class*=enter-active]) .q-time')).toBeVisible()
  const place = await page
    .locator('.q-time__clock-position')
    .getByText(`${hour}`, { exact: true })
    .boundingBox()
  await page.mouse.click(place!.x + place!.width / 2, place!.y + place!.height / 2)
  await page.getByRole('button', { name: 'OK' }).click()
  // The test waits until the dialog is closed. While it closes, it may move the focus back to its field.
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

test('clients can only book at the hours and the price that a specialist sets, and not during an absence', async ({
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
  // Scrolling with the pointer over the field must not change the price.
  await price.hover()
  await page.mouse.wheel(0, 100)
  expect(await sidewaysOverflow(page)).toBe(0)

  await page.getByTestId('TAB_OUT_OF_OFFICE').click()
  const absence = page.getByRole('group', { name: 'Out of office' })
  await absence.getByRole('checkbox').check()
  await pickDay(page, absence.getByLabel('Until date'), tuesday(1))
  await pickDay(page, absence.getByLabel('From'), tuesday(1))

  // A failed save must keep what was entered, so that it can be saved again.
  await failNext(page, '/rest/v2/specWizard/availability')
  await page.getByTestId('SAVE_PAGE').click()
  await expect(page.getByText('This request was told to fail')).toBeVisible()
  await page.getByTestId('SAVE_PAGE').click()
  await expect(page.getByText('Information saved successfully!')).toBeVisible()

  for (const [timezoneId, times] of [
    [specialistZone, ['10:00', '10:45', '11:30', '12:15']],
    [distantZone, ['16:00', '16:45', '17:30', '18:15']],
  ] as const) {
    const clientPage = await browser.newPage({ baseURL, timezoneId })
    await openSlots(clientPage)
    await expect(timesOn(clientPage, tuesday(2))).toHaveText([...times])
    await expect(timesOn(clientPage, tuesday(1))).toHaveCount(0)
    await timesOn(clientPage, tuesday(2)).last().click()
    await clientPage.getByRole('button', { name: 'Confirm' }).click()
    await expect(clientPage.getByTestId('INFO_TOTAL_PRICE')).toHaveText('275.5 RON')
    await clientPage.close()
  }
})
