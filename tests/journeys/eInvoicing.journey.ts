/*
 * Lets a specialist write, edit and reverse invoices by hand, and send and download e-invoices.
 * Before each test, a token from the login is put into the browser's storage, the reply with the
 * list is filtered, and then the list is opened. `choose` and `download` work from there on the
 * card of a client. The second test also leaves the list for the settings, because sending has to
 * be authorised there first.
 */
import type { Page } from '@playwright/test'
import { chooseEntry, expect, test } from './support'

// The lists show the current month. In UTC, it is always the same month as on the server.
test.use({ timezoneId: 'UTC' })

/**
 * Dialogs can lie on top of each other and have buttons with the same name. The last match belongs
 * to the uppermost one.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last()
const cardsOf = (page: Page, client: string) => page.getByRole('article').filter({ hasText: client })

async function choose(page: Page, client: string, item: string) {
  // The client must have a single card at this point, because Playwright refuses to click when a
  // locator matches several elements.
  await cardsOf(page, client).click()
  await chooseEntry(page, item)
}

async function download(page: Page, client: string, item: string) {
  // The wait for the download starts together with the clicks, so that the event can't be missed.
  const [file] = await Promise.all([page.waitForEvent('download'), choose(page, client, item)])
  return file.suggestedFilename()
}

const invoices = '/provider/invoices/appointments'

test.beforeEach(async ({ page }) => {
  const headers = { Authorization: `Basic ${btoa('andrei@example.com:Calm-river-7')}` }
  const { SSOcookie } = await (await page.request.post('/Auth/login', { headers })).json()
  // An init script runs on each page load before the scripts of the page, so the app starts logged
  // in, also after the later calls of `goto`.
  await page.addInitScript((token) => localStorage.setItem('SSOcookie', token), SSOcookie)

  // Only invoices written by hand are listed, so that all fit on one page. `startDate` is 0, because the list would
  // lack yesterday's session on the first day of a month.
  await page.route('**/getAppsWithInvoices', async (route) => {
    // The app's own request is passed on with one field changed, so its other filters still apply.
    const reply = await route.fetch({ postData: { ...route.request().postDataJSON(), startDate: 0 } })
    const rows: { sessionTypeCode: string }[] = await reply.json()
    await route.fulfill({ json: rows.filter(({ sessionTypeCode }) => sessionTypeCode === 'Instant_Offline') })
  })
  await page.goto(invoices)
})

test("a specialist adds a client, and writes, edits and reverses an invoice for yesterday's session", async ({
  page,
}) => {
  await button(page, 'Add').click()
  await button(page, 'Add Client').click()
  const details = page.getByRole('dialog', { name: 'Billing Details' })
  await details.getByLabel('New Client email address').fill('ioana@example.com')
  await details.locator('[autocomplete=given-name]').fill('Ioana')
  await details.locator('[autocomplete=family-name]').fill('Ștefănescu')
  await details.locator('.q-select', { hasText: 'Country *' }).click()
  await page.getByRole('option', { name: 'Austria' }).click()
  await details.getByLabel('Address *', { exact: true }).fill('Lindengasse 4')
  // Two dialogs are open. This Save stores the client and selects it in the invoice below, and the
  // next one stores the invoice itself.
  await button(page, 'Save').click()
  await expect(page.getByRole('radio', { name: 'Ioana Ștefănescu' })).toBeChecked()
  // The upper dialog must be gone before Save is clicked again. While it is closing, `button`
  // could still find its Save as the last match.
  await expect(details).toBeHidden()
  await button(page, 'Save').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await choose(page, 'Ioana', 'Edit Invoice')
  await page.getByLabel('Price').fill('280')
  await button(page, 'Save').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)

  expect(await download(page, 'Ioana', 'Invoice')).toMatch(/^p2c .+\.pdf$/)
  expect(await download(page, 'Ioana', 'Descarcă chitanța')).toMatch(/^p2c .+\.pdf$/)
  await choose(page, 'Ioana', 'Refund')
  await button(page, 'Yes').click()
  // After the refund, the client can have more than one card, and the check looks at the first.
  await expect(cardsOf(page, 'Ioana').first()).toContainText('REFUNDED')
})

test('a specialist can send e-invoices only after authorising the platform, and can then download them', async ({
  page,
}) => {
  async function authorise(answer: string) {
    await button(page, 'Authorize').click()
    await page.getByRole('radio', { name: 'I have access' }).click()
    await button(page, 'Continue').click()
    await page.getByRole('checkbox', { name: 'Token is inserted' }).click()
    // One checkbox isn't enough: the button stays disabled until the second is checked as well.
    // That one has the same name as the radio button before it, and is told apart by its role.
    await expect(button(page, 'Continue')).toBeDisabled()
    await page.getByRole('checkbox', { name: 'I have access' }).click()
    await button(page, 'Continue').click()
    await button(page, answer).click()
  }

  // Sending must be refused at first. The same choice is repeated after the authorisation, and
  // then has to change the status of the invoice.
  await choose(page, 'Atelier', 'Send e-Invoice')
  await expect(page.getByText('Not authorized!')).toBeVisible()

  await page.goto('/provider/profile-settings')
  await page.getByTestId('EINVOICE_AUTH').click()
  await authorise('Deny')
  // After a denial, the retry leads back to the start, so `authorise` can go through the same
  // steps again with the other answer.
  await button(page, 'Retry authorization').click()
  await authorise('Allow')
  await expect(page.getByText('Authorization successful!')).toBeVisible()
  await expect(page).toHaveURL(/profile-settings$/)

  await page.goto(invoices)
  await choose(page, 'Atelier', 'Send e-Invoice')
  await expect(cardsOf(page, 'Atelier')).toContainText('WORK_IN_PROGRESS')
  // The invoice is still in progress after sending, and its final status is shown once the refresh
  // has been chosen.
  await choose(page, 'Atelier', 'Refresh e-invoice status')
  await expect(cardsOf(page, 'Atelier')).toContainText('SUCCESS')
  await choose(page, 'Atelier', 'e-Invoice audit')
  const audit = page.getByRole('dialog', { name: 'e-Invoice audit' })
  // The newest status comes first. The array also makes sure that there are exactly two entries.
  await expect(audit.getByRole('article')).toHaveText([/SUCCESS/, /WORK_IN_PROGRESS/])
  await audit.getByRole('button', { name: 'Close' }).click()

  expect(await download(page, 'Atelier', 'e-Invoice download')).toMatch(/^e-invoice \d+\.pdf$/)
  // The list is still shown, so the download hasn't replaced the page.
  await expect(cardsOf(page, 'Atelier')).toBeVisible()
})
