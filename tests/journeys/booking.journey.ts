/*
 * Books sessions, a voucher and a paid chat through the app, and compares what the page shows with
 * what the back end has stored. Two tables generate most of the tests: one lists the ways to pay,
 * the other the payment pages with their declined and pending cases. A test logs in, opens a slot,
 * books it and completes the payment, and then asks the back end for orders, credit or
 * appointments. The start time in the page's address identifies the booked slot in these answers.
 */
import type { Page } from '@playwright/test'
import * as steps from './booking/steps'
import { expect, failNext, sidewaysOverflow, test } from './support'

const { answerProvider, arriveAs, ask, book, bookButton, expectOutcome, ordersOf, payWithCard } = steps

/**
 * One row of the table of payment methods. "choose" runs on the booking page before the price is
 * checked, and is left out if the preselected method is used. "total" is what remains to be paid
 * after the credit.
 */
interface Way {
  name: string
  choose?(page: Page): Promise<unknown>
  /** Completes the booking after the click on "Create booking", up to the page with the result. */
  finish(page: Page): Promise<unknown>
  total: string
  /** The client's credit afterwards. Before the booking it is 400. */
  balance: number
}

/**
 * The amount is compared before the click, so a wrong price fails here and not only in the later
 * checks.
 */
async function payAtProvider(page: Page, amount: string) {
  await expect(steps.paymentWindow(page).getByRole('heading')).toHaveText(amount)
  await answerProvider(page, 'Pay')
  await expectOutcome(page, 'success')
}

/**
 * The session costs 320 RON and the client starts with 400 RON of credit, so each row follows from
 * the credit it uses. With 120.5, the total is 320 - 120.5 = 199.5 and the balance 400 - 120.5 =
 * 279.5.
 */
const ways: Way[] = [
  { name: 'pays by card', finish: (page) => payAtProvider(page, '320 RON'), total: '320 RON', balance: 400 },
  {
    name: 'pays partly with credit',
    choose: (page) => steps.useCredits(page, 120.5),
    finish: (page) => payAtProvider(page, '199.5 RON'),
    total: '199.5 RON',
    balance: 279.5,
  },
  {
    name: 'pays only with credit',
    // More than the client has and more than the price. Only 320 may be used, which leaves 400 -
    // 320 = 80 and nothing for a provider to collect.
    choose: (page) => steps.useCredits(page, 999),
    async finish(page) {
      await expectOutcome(page, 'success')
      await expect(steps.fact(page, 'Payment method:')).toHaveText('Orvia credits')
      // The menu shows the credit too, and must have the new amount without a reload.
      await page.locator('.page-header__burger').click()
      await expect(page.getByTestId('OPEN_REFERRAL_WIDGET')).toContainText('80 RON')
    },
    total: '0 RON',
    balance: 80,
  },
  {
    name: 'pays by bank transfer',
    async choose(page) {
      await page.getByRole('radio', { name: 'Wire transfer' }).check()
      const proof = { name: 'proof.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') }
      await page.locator('input[type=file]').setInputFiles(proof)
      // This leaves 320 - 270 = 50 to transfer, and 400 - 270 = 130 of credit.
      await steps.useCredits(page, 270)
    },
    async finish(page) {
      await expectOutcome(page, 'pending')
      await page.reload()
      await expect(steps.fact(page, 'Amount:')).toHaveText('50 RON')
      await expect(page.getByText('RO49AAAA1B31007593840000')).toBeVisible()
      // The appointment already exists before the transfer is confirmed, but not yet as "BOOKED".
      const mine = await ask(page, '/rest/v2/client/getMyAppointments', {})
      expect(mine).toContainEqual(
        expect.objectContaining({ sd: startOf(page), status: 'AWAITING VALIDATION' }),
      )

      // The payment is confirmed in a second tab, so that the client's page stays on its result.
      // Its address is still needed for the start time.
      const local = await page.context().newPage()
      await local.goto('/_local')
      await expect(local.getByRole('link', { name: 'Proof of the transfer' }).first()).toBeVisible()
      await local.getByRole('button', { name: 'Confirm the payment' }).first().click()
      // The checks that follow "finish" expect a booked appointment, so the confirmation must have
      // taken effect first.
      await expect.poll(async () => (await ordersOf(page)).at(-1)?.status).toBe('completed')
    },
    total: '50 RON',
    balance: 130,
  },
  {
    name: 'will pay in cash',
    async choose(page) {
      await page.getByTestId('MEETING_LOCATION_OFFLINE').click()
      await page.getByRole('radio', { name: 'Offline, at specialists office' }).check()
      await steps.useCredits(page, 50)
    },
    async finish(page) {
      await expectOutcome(page, 'success')
      await expect(page.getByText('Pay at specialists office after the meeting.')).toBeVisible()
      await expect(page.getByText(/Credit Card|payment was confirmed/)).toHaveCount(0)
      await expect(steps.fact(page, 'Total to pay:')).toHaveText('270 RON')
      // An image that failed to load has a natural width of 0, so this proves that the map has
      // arrived.
      await expect(page.getByRole('img', { name: 'Google Maps' })).toHaveJSProperty('naturalWidth', 374)
    },
    total: '270 RON',
    balance: 350,
  },
]

/**
 * The position comes from the back end's list and is used among the calendar's time buttons, so
 * both must have the same slots in the same order. Slots with an id are passed over but still
 * counted: if only the last of five has one, the fourth button is clicked.
 */
async function pickLastSlotOnProfile(page: Page) {
  await page.goto('/customer/a/andrei-munteanu')
  await page.locator('.profile-actions').getByRole('button', { name: 'Book now' }).click()
  await page
    .locator('.slots-calendar')
    .getByRole('button', { name: /^\d\d:\d\d$/ })
    .nth((await steps.slotsOf(page, 2001)).findLastIndex(({ id }) => !id))
    .click()
  await page.getByRole('button', { name: 'Confirm' }).click()
  await page.getByTestId('MEETING_LOCATION_ONLINE').click()
}

/**
 * Reads the number after "/slot/" in the address, which the result page still has. Without it the
 * result is NaN, which matches no appointment.
 */
const startOf = (page: Page) => Number(/\/slot\/(\d+)/.exec(page.url())?.[1])

for (const { name, choose, finish, total, balance } of ways) {
  test(`a client books a slot and ${name}, and both sides have the appointment`, async ({
    page,
    browser,
    baseURL,
  }) => {
    await arriveAs(page, 'client')
    await pickLastSlotOnProfile(page)
    await choose?.(page)
    await expect(page.getByTestId('INFO_TOTAL_PRICE')).toHaveText(total)
    expect(await sidewaysOverflow(page)).toBe(0)
    await book(page)
    await finish(page)

    const startDate = startOf(page)
    const booked = expect.objectContaining({ sd: startDate, status: 'BOOKED' })
    // The slot must be gone from the list altogether, whatever its other fields are.
    expect(await steps.slotsOf(page, 2001)).not.toContainEqual(expect.objectContaining({ startDate }))
    expect(await steps.balanceOf(page)).toBe(balance)
    expect(await ask(page, '/rest/v2/client/getMyAppointments', {})).toContainEqual(booked)

    // A page from the browser has its own storage, so the specialist's login doesn't replace the
    // client's.
    const specialistPage = await browser.newPage({ baseURL })
    await arriveAs(specialistPage, 'specialist')
    expect(await ask(specialistPage, '/rest/v2/specialist/getAllAppointments', {})).toContainEqual(booked)
    await specialistPage.close()
  })
}

/**
 * The two payment pages differ after a declined card. The provider's own page ends the order, so
 * the client has to book again, which makes a third order. The app's card page stays open for
 * another card, so the same order is completed. After "decline", both are ready for "pay".
 */
const providers = [
  {
    name: 'the provider’s own page',
    specialist: ['andrei-munteanu', 2001] as const,
    pay: (page: Page) => answerProvider(page, 'Pay'),
    async decline(page: Page) {
      await answerProvider(page, 'Decline')
      await expectOutcome(page, 'failed')
      await page.getByRole('button', { name: /Pay securely/ }).click()
      // The booking page must have replaced the result page before the form is filled in again.
      await expect(page).not.toHaveURL(/rediFrom/)
      await book(page)
    },
    async leavePending(page: Page) {
      await answerProvider(page, 'Leave pending')
      await expectOutcome(page, 'pending')
      await expect(page.getByRole('button', { name: 'Check again' })).toBeVisible()
      await expect(page.getByText(/Pay securely|repeat the payment/)).toHaveCount(0)
    },
    orders: ['replaced', 'failed', 'completed'],
  },
  {
    name: 'the app’s card page',
    specialist: ['anca-turcanu', 2006] as const,
    pay: (page: Page) => payWithCard(page),
    async decline(page: Page) {
      await payWithCard(page, '4000 0000 0000 0002')
      await expect(steps.paymentWindow(page).getByText('Your card was declined.')).toBeVisible()
    },
    async leavePending(page: Page) {
      await payWithCard(page, '4000 0000 0000 0077')
      await expect(steps.paymentWindow(page).getByText('still processing')).toBeVisible()
      await steps.closePaymentWindow(page)
      await expectOutcome(page, 'pending')
    },
    orders: ['replaced', 'completed'],
  },
]

for (const { name, specialist, pay, decline, leavePending, orders } of providers) {
  /** Opens a booking. Returns a function that lists the status of each order that is made from now on. */
  async function setUp(page: Page) {
    await arriveAs(page, 'client')
    // The account may have orders already. They are counted first and cut off later, so that the
    // tests see only their own.
    const seeded = (await ordersOf(page)).length
    await steps.openLastSlot(page, specialist[0], specialist[1])
    await page.getByTestId('MEETING_LOCATION_ONLINE').click()
    await steps.acceptTerms(page)
    return async () => (await ordersOf(page)).slice(seeded).map(({ status }) => status)
  }

  test(`on ${name}, a client closes the payment window, has a payment declined, and then pays only once`, async ({
    page,
  }) => {
    const statuses = await setUp(page)
    // The double click may create only one order, which the single "open" below confirms.
    await bookButton(page).dblclick()
    await expect(steps.paymentWindow(page).getByRole('button', { name: /^Pay/ })).toBeVisible()
    await steps.closePaymentWindow(page)
    expect(await statuses()).toEqual(['open'])

    // The form is still filled in, so the client can book again at once.
    await bookButton(page).click()
    await decline(page)
    await pay(page)
    await expectOutcome(page, 'success')
    await page.reload()
    await expectOutcome(page, 'success')
    // The order from the closed window was "open" until the second booking, which turned it into
    // "replaced".
    expect(await statuses()).toEqual(orders)

    await page.getByRole('button', { name: 'Go to your dashboard' }).click()
    await expect(page).toHaveURL(/\/customer\/?$/)
    expect(await ask(page, '/rest/v2/public/islogged')).toBe(true)
  })

  test(`on ${name}, a pending payment doesn’t book anything yet, and can’t be made twice`, async ({
    page,
  }) => {
    const statuses = await setUp(page)
    await bookButton(page).click()
    await leavePending(page)
    await page.reload()
    // A page that is still empty has no success message either, so the heading must appear before
    // the next check means anything.
    await expect(page.getByRole('heading', { level: 1 })).toBeVisible()
    await expect(page.getByTestId('BOOKING_STATUS_success')).toHaveCount(0)
    expect(await statuses()).toEqual(['pending'])
  })
}

test('after a declined card, the client can return to the specialist’s profile', async ({ page }) => {
  await arriveAs(page, 'client')
  await pickLastSlotOnProfile(page)
  await book(page)
  await answerProvider(page, 'Decline')
  await page.getByRole('button', { name: 'Return to previous page' }).click()
  await expect(page).toHaveURL(/\/a\/andrei-munteanu/)
})

test('a company’s employee books a session as a benefit', async ({ page }) => {
  await arriveAs(page, 'company')
  await steps.openLastSlot(page, 'serban-stoica', 2018)
  await expect(page.getByTestId('APP_PRICE')).toHaveText('Free')
  await expect(page.getByText('Payment information')).toHaveCount(0)
  // The reply is delayed, so that the overlay has time to appear.
  await page.route('**/client/company/book', (route) => setTimeout(() => void route.continue(), 500))
  await book(page)
  await expectOutcome(page, 'success')
  await expect(page.locator('.q-loading')).toHaveCount(0)
  // With a ratio of 1, the whole message has to be on the screen, not just its edge.
  await expect(page.getByTestId('BOOKING_STATUS_success')).toBeInViewport({ ratio: 1 })
  await expect(page.getByText('Your company pays for this meeting.')).toBeVisible()
  const booked = expect.objectContaining({ sd: startOf(page), status: 'BOOKED' })
  expect(await ask(page, '/rest/v2/client/getMyAppointments', {})).toContainEqual(booked)
})

test('a client pays for a session with a voucher’s credit, and the next purchase shows its own price', async ({
  page,
}) => {
  // Opens a path without a page load. A page load would clear the last purchase from the store.
  const goTo = (path: string) =>
    page.evaluate((address) => {
      // pushState doesn't fire a popstate event itself, so one is sent to make the app's router
      // read the new address.
      history.pushState(null, '', address)
      dispatchEvent(new PopStateEvent('popstate'))
    }, `/customer/booking/${path}`)

  await arriveAs(page, 'client')
  await page.goto('/customer/booking/voucher/VOUCHER_500')
  await expect(page.getByTestId('INFO_TOTAL_PRICE')).toHaveText('475 RON')
  await book(page)
  // The first check of the payment fails, so the client has to ask again before the success
  // appears.
  await failNext(page, '/rest/v2/appointment/info/verifyBookingOrder/*')
  await payWithCard(page)
  await page.getByRole('button', { name: 'Check again' }).click()
  await expectOutcome(page, 'success')
  // The voucher costs 475 RON but adds 500 of credit to the 400: 900.
  expect(await steps.balanceOf(page)).toBe(900)

  await goTo(`andrei-munteanu/slot/${await steps.lastOpenStart(page, 2001)}`)
  await page.getByTestId('MEETING_LOCATION_ONLINE').click()
  await steps.useCredits(page, 320)
  await book(page)
  await expectOutcome(page, 'success')
  // The credit covers the whole session, so no payment window opens: 900 - 320 = 580.
  expect(await steps.balanceOf(page)).toBe(580)

  await goTo('ioana-parvulescu/paidChat/twoWeeks/7005')
  // Neither the voucher's 475 nor the session's 0 may remain from the earlier purchases.
  await expect(page.getByTestId('INFO_TOTAL_PRICE')).toHaveText('325 RON')
  await book(page)
  await payAtProvider(page, '325 RON')
  await expect(page.getByRole('definition').filter({ hasText: '325 RON' })).toBeVisible()
  await page.getByRole('button', { name: 'Send message' }).click()
  await expect(page.getByRole('textbox', { name: 'Type a message' })).toBeVisible()
})
