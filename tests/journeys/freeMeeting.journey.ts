/*
 * Books free sessions in the browser and checks which message goes out with each booking. Both
 * tests read the message from the booking request through `bookForFree`, so they judge what is
 * sent and not what is displayed. The first test books twice without a page load in between, so
 * that anything left over from the first booking would turn up in the second request. The second
 * test starts from a session that is already reserved.
 */
import type { Page } from '@playwright/test'
import { arriveAs, book, bookButton, expectOutcome } from './booking/steps'
import { expect, sidewaysOverflow, test } from './support'

const message =
  'Since the spring I wake up at four and can’t fall asleep again. I would like to find out whom I should talk to.'

/** Books a free session on the booking page, and returns the message that was sent with it. */
async function bookForFree(page: Page): Promise<string | undefined> {
  // The wait starts before the clicks, because a request that has already gone out would not be
  // noticed. It is awaited only once the outcome is visible.
  const sent = page.waitForRequest('**/appointment/action/bookFree')
  await book(page)
  await page.getByRole('button', { name: 'OK', exact: true }).click()
  await expectOutcome(page, 'success')
  return (await sent).postDataJSON().bookingMessage
}

test('a client’s message is sent with the guidance session, but not with the next free session', async ({
  page,
}) => {
  await arriveAs(page, 'client')
  await page.goto('/customer/free-meeting')
  // The button names are written in a fixed time zone, so they don't depend on the machine that
  // runs the test. At 23:30 on 31 May 2026 in Bucharest, they are "June 2026" and "Monday, June
  // 1".
  const tomorrow = new Date(Date.now() + 24 * 60 * 60 * 1000)
  const write = (parts: Intl.DateTimeFormatOptions) =>
    tomorrow.toLocaleDateString('en', { ...parts, timeZone: 'Europe/Bucharest' })
  async function chooseTime() {
    await page.getByRole('button', { name: write({ month: 'long', year: 'numeric' }) }).click()
    await page
      .getByRole('button', { name: write({ weekday: 'long', day: 'numeric', month: 'long' }), exact: true })
      .click()
    await page.getByRole('group', { name: 'Time' }).getByRole('button').last().click()
    expect(await sidewaysOverflow(page)).toBe(0)
    await page.getByRole('button', { name: 'Book free session' }).click()
    await expect(bookButton(page)).toBeVisible()
  }
  await page.getByTestId('MESSAGE').fill(message)
  await chooseTime()
  // The message must still be there after Back.
  await page.goBack()
  await chooseTime()
  expect(await bookForFree(page)).toBe(message)

  // The next session is booked without a page load, because a page load would clear the message anyway.
  let pageLoads = 0
  // Counting starts here, so the `goto` above is left out.
  page.on('load', () => pageLoads++)
  await page.getByRole('navigation').getByText('Find Specialists', { exact: true }).click()
  await page
    .getByRole('link', { name: /Mateo Ferrer/ })
    .first()
    .click()
  await page.locator('.profile-actions').getByRole('button', { name: 'Book now' }).click()
  await page
    .locator('.slots-calendar')
    .getByRole('button', { name: /^\d\d:\d\d$/ })
    .last()
    .click()
  await page.getByRole('button', { name: 'Confirm' }).click()
  // A missing field, null and an empty string all pass as "no message".
  expect(await bookForFree(page)).toBeFalsy()
  expect(pageLoads).toBe(0)
})

test('a session that was reserved before signing up is booked after the login, but only once', async ({
  page,
}) => {
  await arriveAs(page, 'reserved')
  expect(await bookForFree(page)).toContain('sleeping badly')

  // The login has already used up the reservation, so this later reply must be an empty object.
  const asked = page.waitForResponse('**/public/freeMeeting')
  await page.goto('/customer')
  expect(await (await asked).json()).toEqual({})
})
