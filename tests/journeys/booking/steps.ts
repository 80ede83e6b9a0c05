import type { FrameLocator, Page } from '@playwright/test'
import type { Order } from '../../../backend/money/order'
import type { AvailabilitySlot } from '../../../src/types/slot'
import { expect, logIn } from '../support'

export async function arriveAs(page: Page, account: string): Promise<void> {
  await logIn(page, account)
  await expect(page).toHaveURL(/\/(customer|provider)/)
}

/** Sends a request to the back end as the user who is logged in on the page. With `data`, it is a POST request. */
export async function ask(page: Page, path: string, data?: object) {
  const SSOcookie = (await page.evaluate(() => localStorage.getItem('SSOcookie'))) ?? ''
  const method = data ? 'POST' : 'GET'
  return (
    await page.request.fetch(path, { method, data, headers: { SSOcookie }, failOnStatusCode: true })
  ).json()
}

export const ordersOf = async (page: Page): Promise<Order[]> => (await ask(page, '/_local.json')).orders

export const balanceOf = async (page: Page): Promise<number> =>
  (await ask(page, '/rest/v2/user/details/credits')).credit

/** Returns a specialist's slots of the next seven days. */
export async function slotsOf(page: Page, specialistId: number): Promise<AvailabilitySlot[]> {
  const to = new Date().setHours(7 * 24, 0, 0, 0)
  return (await ask(page, `/rest/v2/public/availableSlots/${specialistId}?to=${to}`)).slots
}

/** Returns the start of the last free slot in the next seven days. An earlier slot could pass while the test runs. */
export const lastOpenStart = async (page: Page, specialistId: number) =>
  (await slotsOf(page, specialistId)).findLast(({ id }) => !id)?.startDate

export const openLastSlot = async (page: Page, slug: string, specialistId: number) =>
  page.goto(`/customer/booking/${slug}/slot/${await lastOpenStart(page, specialistId)}`)

export const bookButton = (page: Page) => page.getByRole('button', { name: 'Create booking' })

export async function acceptTerms(page: Page): Promise<void> {
  await expect(page.getByTestId('ACCEPT_TERMS')).toBeVisible()
  await expect(page.locator('.q-skeleton')).toHaveCount(0)
  for (const box of await page.getByTestId('ACCEPT_TERMS').getByRole('checkbox').all()) await box.check()
}

export async function book(page: Page): Promise<void> {
  await acceptTerms(page)
  await bookButton(page).click()
}

export async function useCredits(page: Page, amount: number): Promise<void> {
  await page.getByRole('checkbox', { name: 'Your PEMIX credits' }).check()
  // A click at the very left of the field, where typed digits would come before a "0".
  await page.getByRole('textbox', { name: 'Your PEMIX credits' }).click({ position: { x: 1, y: 10 } })
  await page.keyboard.type(String(amount))
}

export const expectOutcome = (page: Page, context: 'success' | 'pending' | 'failed') =>
  expect(page.getByTestId(`BOOKING_STATUS_${context}`)).toBeVisible()

/** Finds a value on the result page by its label, such as "Amount:". */
export const fact = (page: Page, label: string) => page.locator(`dt:text-is("${label}") + dd`)

export const paymentWindow = (page: Page) => page.frameLocator('dialog iframe')

export const closePaymentWindow = (page: Page) =>
  page.locator('dialog').getByRole('button', { name: 'Close' }).click()

/** Presses a button on the payment provider's own page. Only one of the providers has such a page. */
export const answerProvider = (page: Page, answer: 'Pay' | 'Decline' | 'Leave pending') =>
  paymentWindow(page).getByRole('button', { name: answer, exact: true }).click()

/** Pays on the app's card page. In the app this page opens in a window, on the website it is a normal page. */
export async function payWithCard(
  page: Page,
  number = '4242 4242 4242 4242',
  form: Page | FrameLocator = paymentWindow(page),
): Promise<void> {
  await form.getByLabel('Card number').fill(number)
  await form.getByLabel('Expiry date').fill('1299')
  await form.getByLabel('Security code').fill('123')
  await form.getByLabel('Cardholder name').fill('Maya Lindqvist')
  await form.getByLabel('Postal code').fill('010101')
  await form.getByRole('button', { name: /^Pay / }).click()
}

/** Answers a review's first questions, one number of stars for each. */
export async function giveStars(page: Page, stars: number[]): Promise<void> {
  for (const [place, count] of stars.entries()) {
    await expect(page.getByRole('img', { name: `${place + 1} / 6` })).toBeVisible()
    await page.getByRole('radio', { name: `${count} / 5` }).click()
    await page.getByRole('dialog').getByRole('button', { name: 'Next' }).click()
  }
}
