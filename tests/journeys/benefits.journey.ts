/*
 * Walks through the dialog for adding benefits, from the choice of a source to the result, and
 * checks the entries that appear afterwards. claimThrough opens the dialog and picks the source,
 * enter submits a code, and leaveResult closes the dialog so that the next claim can start. These
 * helpers share nothing but the page, so their order matters. The last test also records requests,
 * to show that double clicks don't buy twice.
 */
import type { Page } from '@playwright/test'
import { expect, logIn, sentCodes, test } from './support'

const button = (page: Page, name: string) => page.getByRole('button', { name })
const entries = (page: Page) => page.locator('.benefit-entry')

/**
 * Without a partner, it stops after the first step and leaves the dialog at the step that the
 * option leads to.
 */
async function claimThrough(page: Page, option: string, partner?: string) {
  await button(page, 'Add benefits').click()
  await page.getByRole('radio', { name: option }).click()
  await button(page, 'Next step').click()
  if (!partner) return
  await page.getByRole('combobox').click()
  await page.getByRole('option', { name: partner }).click()
}

/**
 * The focus shows that the step with this field is open. Enter submits it, so no button has to be
 * found.
 */
async function enter(page: Page, label: string, text: string) {
  const field = page.getByLabel(label)
  await expect(field).toBeFocused()
  await field.fill(text)
  await field.press('Enter')
}

async function leaveResult(page: Page, text: string) {
  await expect(page.getByRole('dialog').getByText(text)).toBeVisible()
  await button(page, 'Go to your dashboard').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
}

test('a client adds benefits from an employer, a retailer and a partner, which show up without a reload', async ({
  page,
}) => {
  // The clock is installed before the app sets its timers, because runFor can only move timers of
  // the fake clock.
  await page.clock.install()
  await logIn(page, 'nothing')

  await claimThrough(page, 'Through my employer')
  await enter(page, 'Email address or company code', 'oskar@tilmara.example')
  await expect(page.getByLabel('Verification code')).toBeVisible()
  // The phone may close the app while the client looks for the code.
  await page.reload()
  // The dialog must open again at the code that was asked for, not at the choice of a source.
  await button(page, 'Add benefits').click()
  await enter(page, 'Verification code', 'wrong')
  await expect(page.getByText('The validation code entered is incorrect')).toBeVisible()
  // Fires the timers of the next 15 seconds at once, so the code can be requested again without a
  // real wait.
  await page.clock.runFor(15_000)
  await button(page, 'Click to resend').click()
  await expect.poll(() => sentCodes(page)).toHaveLength(2)
  await page.getByLabel('Verification code').fill((await sentCodes(page))[0]!)
  await button(page, 'Activate benefits').click()
  await leaveResult(page, 'successfully activated')

  await claimThrough(page, 'Through Quillo')
  await enter(page, 'Enter your voucher code', 'QUILLO-7421')
  await leaveResult(page, 'successfully activated')

  await claimThrough(page, 'Through a Partner', 'Dasolin')
  await enter(page, 'Cod de bare', '0045120987')
  await leaveResult(page, 'successfully activated')

  await expect(entries(page)).toHaveText(['Tilmara', 'Quillo', 'Dasolin'])
})

test('after a failed claim, a client can choose other benefits, and postponing the claim starts the onboarding', async ({
  page,
}) => {
  await logIn(page, 'claim-partner')
  await enter(page, 'Benefits code', 'WRONG')
  await leaveResult(page, 'could not be identified')
  await button(page, 'Add benefits').click()
  await expect(page.getByText('Through my employer')).toBeVisible()
  await expect(button(page, 'Remind me later')).toBeHidden()

  await page.reload()
  await button(page, 'Remind me later').click()
  await expect(page.getByRole('dialog', { name: 'Welcome to Orvia!' })).toBeVisible()
})

test('a subscription is only bought once, even if every button is clicked twice', async ({ page }) => {
  const asked: string[] = []
  // Keeps the last word of an address that ends in "Buy", such as "initiateBuy". For other
  // addresses, match returns null and nothing is added.
  page.on('request', (request) => asked.push(...(request.url().match(/\w+Buy$/) ?? [])))
  const tapTwice = (name: string) => button(page, name).dblclick()

  async function order(phoneNumber: string) {
    await claimThrough(page, 'Through a Partner', 'Corvane')
    await button(page, 'buy a Orvia health subscription').click()
    await expect(page.getByRole('dialog', { name: 'Orvia Benefits' })).toBeHidden()
    await page.getByRole('radio', { name: 'annually' }).dblclick()
    await tapTwice('Next step')
    await tapTwice('Back')
    await tapTwice('Next step')
    await page.getByLabel('Phone number').fill(phoneNumber)
    await page.getByRole('checkbox').check()
    await tapTwice('Send SMS code')
  }

  await logIn(page, 'nothing')
  await order('69000007')
  await leaveResult(page, 'Subscriber has a low balance.')

  await order('69555123')
  await expect(page.getByLabel('SMS code')).toBeVisible()
  await page.getByLabel('SMS code').fill((await sentCodes(page))[0]!)
  await tapTwice('Activate subscription')
  await leaveResult(page, 'Subscription was successfully bought')

  await expect(entries(page)).toHaveText(['Corvane'])
  // Both orders are initiated, but the first ends at the low balance, so only the second is
  // confirmed. A second click that got through would add an entry.
  expect(asked).toEqual(['initiateBuy', 'initiateBuy', 'confirmBuy'])
})
