import { fitsTheWidth, hasStoppedLoading, isAccessible } from './everyRoute/checks'
import { expect, failNext, logIn, test } from './support'

test('the card page explains every failure, and then accepts a valid card', async ({ page }) => {
  await logIn(page, 'client')
  await expect(page).toHaveURL(/customer/)
  await failNext(page, '/_local/card/v3')
  await page.goto('/rest/v2/store/payProduct?product=VOUCHER&code=VOUCHER_500&buyForMe=true')

  const pay = page.getByRole('button', { name: 'Pay 475 RON' })
  const errorLine = page.locator('#payment-form').getByRole('alert')
  await expect(errorLine).toContainText('couldn’t be loaded')
  await expect(pay).toBeDisabled()
  await page.getByRole('button', { name: 'Retry' }).click()

  await page.getByLabel('Cardholder name').fill('Maya Lindqvist')
  await page.getByLabel('Postal code').fill('010101')
  await page.getByLabel('Security code').fill('123')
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
  await expect(page).toHaveURL(/\/customer\/booking\/voucher\/VOUCHER_500\?rediFrom=stripe&orderId=ORV-/)
})
