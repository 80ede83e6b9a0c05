/*
 * Follows two purchases from the shop page to the PDF invoice. A client buys a voucher, redeems
 * the code that was sent and finds the voucher's invoice; a specialist pays for a pack partly with
 * credit and cashes out the rest. Each step builds on the account state left by the one before, so
 * the expected amounts hold only in this order.
 */
import type { Page } from '@playwright/test'
import * as steps from './booking/steps'
import { download, expect, sentCodes, test } from './support'

/**
 * With `exact`, a text must match the whole name, including case. Playwright ignores the option
 * for a regular expression, so `/Start/` still matches part of a name.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })

/** Downloads a document from the newest invoice that matches `row`, and checks that it is a PDF. */
async function expectDocument(page: Page, row: RegExp, item: string) {
  await page.getByRole('article').filter({ hasText: row }).first().click()
  const { bytes } = await download(page, page.getByRole('menuitem', { name: item, exact: true }))
  // A PDF file begins with these four characters. Latin-1 maps each byte to one character, so
  // binary content can't disturb the comparison.
  expect(bytes.toString('latin1', 0, 4)).toBe('%PDF')
}

test('a client finds the specialists for a topic, buys a voucher as a gift and redeems it', async ({
  page,
}) => {
  await steps.arriveAs(page, 'client')
  await page.goto('/customer/help-store/pemix')
  await page.getByRole('link', { name: 'Health at work' }).click()
  await page.getByRole('link', { name: 'Calm at work' }).click()
  await button(page, 'Book now').click()
  await expect(page.getByTestId('SPECIALIST_CARD_BOOK_BUTTON')).toHaveCount(3)

  await page.goto('/customer/vouchers-shop')
  await button(page, 'Buy voucher').first().click()
  await page.getByTestId('VOUCHER_FOR_SOMEBODY_ELSE').click()
  await steps.book(page)
  await steps.payWithCard(page)
  await steps.expectOutcome(page, 'success')
  const [code = ''] = await sentCodes(page)

  await page.goto('/customer/vouchers-shop')
  const field = page.getByRole('textbox', { name: 'Add voucher' })
  // The same code is entered twice: the first round must accept it, the second must refuse it.
  // Each round first waits until no dialog is left, so that the click isn't caught by the one from
  // before.
  for (const answer of [/added successfully/, /used already/]) {
    await expect(page.locator('.q-dialog')).toHaveCount(0)
    await button(page, 'Add voucher').click()
    await field.fill(code)
    await field.press('Enter')
    await expect(page.getByText(answer)).toBeVisible()
  }
  // After the refusal the dialog stays open and keeps the code, so it has to be closed by hand
  // before the menu can be used.
  await expect(field).toHaveValue(code)
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click()
  await expect(page.locator('.q-dialog')).toHaveCount(0)
  await page.evaluate(() => scrollTo(0, 0))
  await page.getByRole('button', { name: 'Menu' }).click()
  await expect(page.getByText('900 RON')).toBeVisible()

  await page.goto('/customer/invoices/other')
  await expectDocument(page, /voucher 500/, 'Orvia Invoice')
})

test('a specialist pays for a pack with credit and a card, and cashes out the remaining credit', async ({
  page,
}) => {
  await steps.arriveAs(page, 'specialist')
  await page.goto('/provider/store')
  // Both calls expect a credit of 120, so the second also proves that the declined payment has
  // used none of it. Of the price of 45, 15.2 is paid with credit, which leaves 29.8 for the card.
  async function buy(answer: 'Pay' | 'Decline') {
    await button(page, /Start/).click()
    await expect(page.locator('#pemixCreditsToUse')).toHaveText('120')
    await page.getByRole('textbox').fill('15.2')
    await expect(page.locator('#productFinalPrice')).toHaveText('29.8')
    await button(page, 'Pay').click()
    await steps.answerProvider(page, answer)
    await expect(page).toHaveURL(/invoices\/pemix-store/)
  }
  await buy('Decline')
  await expect(page.getByText(/payment was not processed/)).toBeVisible()
  await page.goto('/provider/store')
  await buy('Pay')
  // The invoice shows the full price, 15.2 + 29.8 = 45, and not just the part paid by card.
  await expect(page.getByRole('article').first()).toContainText(/Start.*PAID.*45/)

  await page.locator('.q-notification').getByRole('button', { name: 'Close' }).first().click()
  await expectDocument(page, /Start.*PAID/, 'Orvia Invoice')
  await page.getByRole('link', { name: 'Dashboard' }).click()
  // The paid purchase has reduced the credit to 120 - 15.2 = 104.8.
  await button(page, /Orvia Credits.*104.8 RON/).click()
  await button(page, 'Cash out').click()
  // The payout is 93% of the credit: 104.8 × 0.93 = 97.464. The same amount must appear on the
  // invoice below, while the wallet drops to 0.
  await expect(page.getByText("You'll receive 97.464 RON")).toBeVisible()
  await page.locator('[data-tst-field=CASHOUT]').click()
  await button(page, 'OK').click()
  await expect(page.locator('.wallet')).toContainText(/Credits\s*0 RON/)

  await page.goto('/provider/invoices/pemix-invoices')
  await expectDocument(page, /Credit cashed out.*97\.464 RON/, 'Generate Invoice')
})
