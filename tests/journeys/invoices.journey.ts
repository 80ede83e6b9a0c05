import type { Page } from '@playwright/test'
import { unzipSync } from 'fflate'
import * as steps from './booking/steps'
import { chooseEntry, download, expect, failNext, sidewaysOverflow, test } from './support'

// The lists show the current month. In UTC, it is always the same month as on the server.
test.use({ timezoneId: 'UTC' })

const cards = (page: Page) => page.getByRole('article')
const item = (page: Page, name: string) => page.getByRole('menuitem', { name, exact: true })

test('a client pays for a session and downloads its invoice, which the specialist finds by its number', async ({
  page,
  browser,
}) => {
  await steps.arriveAs(page, 'two-credits')
  await steps.openLastSlot(page, 'andrei-munteanu', 2001)
  await page.getByTestId('MEETING_LOCATION_ONLINE').click()
  await steps.book(page)
  await steps.answerProvider(page, 'Pay')
  await steps.expectOutcome(page, 'success')

  await page.goto('/customer/invoices')
  // `innerText` would be empty until the card has been rendered.
  const number = (await steps.fact(page, 'Invoice id').textContent())!.trim()
  await cards(page).filter({ hasText: 'Andrei Munteanu' }).click()
  const { name, bytes } = await download(page, item(page, 'Specialist Invoice'))
  expect(name).toMatch(/^p2c [\w-]+\.pdf$/)
  expect(bytes.toString('latin1')).toMatch(new RegExp(`^%PDF.*\\(Invoice ${number}\\)`, 's'))
  await expect(page).toHaveURL(/\/customer\/invoices\/appointments$/)

  const specialistPage = await browser.newPage()
  await steps.arriveAs(specialistPage, 'specialist')
  await specialistPage.goto('/provider/invoices')
  await specialistPage.getByLabel('Invoice id').fill(number)
  await expect(cards(specialistPage)).toHaveText([/Livia Marin/])
  await specialistPage.close()
})

test('a specialist exports all invoices, and each tab keeps its state', async ({ page }) => {
  async function tab(name: string) {
    // A menu that is still closing would be kept open together with its tab.
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await page.getByRole('tab', { name }).click()
  }
  await steps.arriveAs(page, 'specialist')
  // At the start of a month, the sample sessions of this month don't fill a page. So this asks for all.
  await page.route('**/getAppsWithInvoices', (route, request) =>
    route.continue({ postData: { ...request.postDataJSON(), startDate: 0 } }),
  )
  await page.goto('/provider/invoices')
  await expect(cards(page)).toHaveCount(10)
  expect(await sidewaysOverflow(page)).toBe(0)
  // A packed app sends its session's token, but no cookies.
  await page.context().clearCookies()
  const { bytes } = await download(page, page.getByRole('button', { name: 'Export' }))
  expect(Object.keys(unzipSync(bytes)).length).toBeGreaterThan(10)

  await page.getByRole('button', { name: 'Next page' }).click()
  const secondPage = await cards(page).allTextContents()

  await failNext(page, '/rest/v2/specialist/store/myStoreSales')
  await tab('Additional services')
  await page.getByRole('button', { name: 'Retry' }).click()
  await cards(page).filter({ hasText: 'Maya Lindqvist' }).click()
  await chooseEntry(page, 'Audit')
  await expect(page.getByRole('dialog').getByRole('article')).toHaveText([/ORDERED/, /PAID/])
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click()
  await expect(page.getByRole('button', { name: 'Add', exact: true })).toBeHidden()

  await tab('Orvia Invoices')
  await cards(page).filter({ hasText: 'Credit cashed out' }).click()
  expect((await download(page, item(page, 'Generate Balance'))).bytes.toString('latin1')).toContain(
    '(Cash-out',
  )

  await failNext(page, '/rest/v2/appointment/info/specialist/getAppsWithInvoices', 'silence')
  await tab('Appointments')
  await expect(cards(page)).toHaveText(secondPage)
  await page.getByRole('button', { name: 'Add', exact: true }).click()
  await expect(page.getByRole('dialog', { name: 'Add Instant Invoice' })).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('dialog')).toHaveCount(0)
})
