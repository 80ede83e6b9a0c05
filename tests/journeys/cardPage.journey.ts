/*
 * Takes the payment page of a voucher through its failures and on to the result page. One journey
 * stays on the card page and corrects what is rejected, while the other reloads the page in the
 * middle of the confirmation. Both end at an address that matches `result`.
 */
import { fitsTheWidth, hasStoppedLoading, isAccessible } from './everyRoute/checks'
import { enterCredentials, expect, failNext, logIn, test } from './support'

const voucher = '/rest/v2/store/payProduct?product=VOUCHER&code=VOUCHER_500&buyForMe=true'
const result = /\/customer\/booking\/voucher\/VOUCHER_500\?rediFrom=stripe&orderId=ORV-/

test('the card page explains every failure, and then accepts a valid card', async ({ page }) => {
  await logIn(page, 'client')
  await expect(page).toHaveURL(/customer/)
  // Set up before the page is opened, because the failure has to hit a request that is made while
  // the card form loads.
  await failNext(page, '/_local/card/v3')
  await page.goto(voucher)

  const pay = page.getByRole('button', { name: 'Pay 475 RON' })
  const errorLine = page.locator('#payment-form').getByRole('alert')
  await expect(errorLine).toContainText('couldn’t be loaded')
  await expect(pay).toBeDisabled()
  await page.getByRole('button', { name: 'Retry' }).click()

  await page.getByLabel('Cardholder name').fill('Maya Lindqvist')
  await page.getByLabel('Postal code').fill('010101')
  await page.getByLabel('Security code').fill('123')
  // Month and year without a separator: 0120 is January 2020 and lies in the past, while 1299 is a
  // December far ahead.
  await page.getByLabel('Expiry date').fill('0120')
  await expect(errorLine).toContainText('in the past')
  await page.getByLabel('Expiry date').fill('1299')
  await expect.poll(() => hasStoppedLoading(page)).toEqual([])
  expect([...(await fitsTheWidth(page)), ...(await isAccessible(page))]).toEqual([])

  for (const [number, text] of [
    ['4000000000000002', 'declined'],
    ['4000000000000119', 'couldn’t be confirmed'],
    ['4242424242424242'],
  ] as const) {
    await page.getByLabel('Card number').fill(number)
    await pay.click()
    if (text) await expect(errorLine).toContainText(text)
  }
  await expect(page).toHaveURL(result)
})

test('the website asks for no second payment if the phone has closed the card page during the first', async ({
  page,
  origin,
  website,
}) => {
  await page.goto(`${website}/en/login`)
  await enterCredentials(page, 'client')
  await page.waitForURL('**/customer')
  await page.goto(website + voucher)
  for (const [label, text] of [
    ['Cardholder name', 'Maya Lindqvist'],
    ['Postal code', '010101'],
    ['Card number', '4242424242424242'],
    ['Expiry date', '1299'],
    ['Security code', '123'],
  ] as const)
    await page.getByLabel(label).fill(text)
  const confirm = '/_local/card/confirm'
  // The confirmation reaches the server, but its reply is dropped and the page reloads instead.
  // The button is clicked just once, so the result page has to follow from the payment already
  // made.
  await page.route(`**${confirm}`, async (route) => {
    await route.fetch({ url: origin + confirm })
    await page.reload()
  })
  await page.getByRole('button', { name: 'Pay 475 RON' }).click()
  await page.waitForURL(result)
})
