/*
 * Drives the whole booking page in a simulated browser against an in-memory back end, and judges
 * it by the notices, the totals and the requests that it sends. `open` mounts the page for a path
 * and an account; a test then fills in the form with `tap`, `pickTime` or `useCredit`, and `press`
 * tries to book. Changes on the server are imitated in two ways: by editing the back end's records
 * directly, or by overriding single requests in `replies`. The override objects are often changed
 * after the page has opened, so the order of these steps is part of the test.
 */
import { describe, expect, it, vi } from 'vitest'
import { book } from '@/core/navigation/appointmentPages'
import { notify } from '@/core/notices/notify'
import { BillingInfo } from '@/features/billing'
import { redeemVoucher } from '@/features/credits'
import { PersonalInformationMinimal } from '@/features/personalDetails'
import { getLocalStorage } from '@/core/storage'
import { openBrowserWindow } from '@/plugins/inAppBrowser'
import { meetingsOf } from '../../../backend/appointments/records'
import { failures } from '../../../backend/money/order'
import { failOrder, ordersIn } from '../../../backend/money/orders'
import { asSpecialist, personById } from '../../../backend/people/records'
import { addCredit } from '../../../backend/wallet/records'
import { askAs } from '../../../tests/support/askBackend'
import { laterReply } from '../../../tests/support/replies'
import { backend, detailsOf, open, slotPath, slotsOf } from '../../../tests/support/bookingPage'
import { dayOf } from './choice/timeOptions'

// Replaces the module with mock functions, so no payment window opens and the tests can read the
// URL that it would have shown.
vi.mock('@/plugins/inAppBrowser')
// Questions for confirmation are answered with yes at once; otherwise a booking that asks one
// would wait for a click.
vi.mock('@/core/notices/confirmation', () => ({ askConfirmation: vi.fn(async () => true) }))

/**
 * Opens the picker first, because the calendar component must be mounted before it can emit. The
 * day is written as year/month/day, while the field shows it as day/month/year: "2099/01/05"
 * becomes "05/01/2099".
 */
async function openDay(page: Awaited<ReturnType<typeof open>>, day: string) {
  await page.wrapper.get('.picker-field').trigger('click').then(page.settle)
  page.wrapper.getComponent({ name: 'QDate' }).vm.$emit('update:modelValue', day, 'add-day')
  await page.settle()
}

describe('another time for the meeting', () => {
  it('a newly chosen time can’t be booked before its details have loaded, but the previous time can', async () => {
    const [first, second] = [await slotPath(), await slotPath('andrei-munteanu', 2)]
    // Holds back the details of the second time, so the page stays between two times until
    // `arrive` is called.
    const details = laterReply()
    const page = await open(`${first}/product-7`, { replies: { [detailsOf(second)]: details.reply } })
    await page.pickTime((await slotsOf('andrei-munteanu'))[2])
    // The route moves to the new time at once and keeps the product, although the details are
    // still missing. The path alone therefore doesn't tell whether a time can be booked.
    expect(page.router.currentRoute.value.path).toBe(`${second}/product-7`)

    await page.press()
    expect(page.lastNotice()).toBe('Please select the time when the meeting will take place')
    expect(document.activeElement?.closest('#meeting-time')).not.toBeNull()
    // A refusal must leave the new time unbookable: the next press may not accept any terms,
    // neither for this time nor for the previous one.
    details.arrive(Response.json({ errorMessage: 'Just taken' }, { status: 400 }))
    await page.settle()
    expect(page.lastNotice()).toBe('Just taken')
    await page.press()
    expect(page.sent('acceptBookingTerms')).toEqual([])

    // Going back by route makes the first time bookable again. Its start date is the last part of
    // the path, which ties the accepted terms to this slot and not to the refused one.
    await page.goTo(`${first}/product-7`)
    await page.tap('MEETING_LOCATION_ONLINE')
    await page.press()
    expect(page.sent(`${first.split('/').at(-1)}/acceptBookingTerms`)).toEqual([
      ["Dasolin's Terms and conditions", "Dasolin's information note"],
    ])
    expect(page.sent('/rest/bookings')).toMatchObject([{ corporateProductId: 'product-7' }])
  })

  it('a new time is booked even if the previous time is already reserved', async () => {
    const page = await open(await slotPath())
    const other = (await slotsOf('andrei-munteanu'))[2]
    await page.tap('MEETING_LOCATION_ONLINE')
    // The first press reserves the original slot. The later one must send a reservation for the
    // new start date instead of reusing the first.
    await page.press()
    await page.pickTime(other)
    await page.tap('MEETING_LOCATION_ONLINE')
    await page.press()
    expect(page.sent(`${other?.startDate}/acceptBookingTerms`)).toHaveLength(1)
  })

  it('the client can choose the same time again after its details have failed to load', async () => {
    const second = await slotPath('andrei-munteanu', 2)
    // The page's requests are looked up in this object, so deleting the entry later lets the back
    // end itself answer the second attempt.
    const replies: Record<string, unknown> = { [detailsOf(second)]: new Error('offline') }
    const page = await open(await slotPath(), { replies })
    const other = (await slotsOf('andrei-munteanu'))[2]
    await page.pickTime(other)
    delete replies[detailsOf(second)]
    // Choosing the time that is already in the route must still load its details again; otherwise
    // the client would be stuck after a single network failure.
    await page.pickTime(other)
    await page.tap('MEETING_LOCATION_ONLINE')
    await page.press()
    expect(page.sent(`${other?.startDate}/acceptBookingTerms`)).toHaveLength(1)
  })

  it('the client must choose the time again after changing the day', async () => {
    const page = await open(await slotPath())
    await page.tap('MEETING_LOCATION_ONLINE')
    // The place is already chosen, so the missing time is what stops the booking. A day without a
    // newly picked time must not fall back to the time in the route.
    await openDay(page, '2099/01/05')
    await page.press()
    expect(page.lastNotice()).toBe('Please select the time when the meeting will take place')
  })

  it('a visitor who has only changed the day must still choose a time after logging in', async () => {
    const page = await open(await slotPath(), { as: '' })
    await openDay(page, '2099/01/05')
    // The session on the back end must exist before the store reports the login, so that requests
    // triggered by the commit are made as this client.
    await backend.signIn('client')
    page.store.commit('userInfo/updateIsLoggedIn', true)
    await page.settle()
    // The login may not reset the chosen day, and it may not bring back the time from the URL
    // either. Both would be easy to lose when the page loads its data for the client.
    expect(page.wrapper.get<HTMLInputElement>('.picker-field input').element.value).toBe('05/01/2099')
    await page.press()
    expect(page.lastNotice()).toBe('Please select the time when the meeting will take place')

    const other = (await slotsOf('andrei-munteanu'))[2]
    // The picker has to return to a day on which the slot exists before that slot can be picked.
    await openDay(page, dayOf(other?.startDate))
    await page.pickTime(other)
    await page.tap('MEETING_LOCATION_ONLINE')
    await page.press()
    expect(page.sent('/rest/bookings')).toHaveLength(1)
  })

  it('a day that is selected while a time loads stays, until the client goes back to another time', async () => {
    const [first, second] = [await slotPath(), await slotPath('andrei-munteanu', 2)]
    const details = laterReply()
    const page = await open(first, { replies: { [detailsOf(second)]: details.reply } })
    const day = () => page.wrapper.get<HTMLInputElement>('.picker-field input').element.value
    const ownDay = day()
    await page.pickTime((await slotsOf('andrei-munteanu'))[2])
    await openDay(page, '2099/01/05')
    // `detailsOf` gives a request such as "GET /path", so the method is cut off before the back
    // end is asked. The held request then receives the real details, only later than the click on
    // another day.
    details.arrive(await (await askAs(backend)(detailsOf(second).slice('GET '.length))).json())
    await page.settle()
    expect(day()).toBe('05/01/2099')
    await page.goTo(first)
    // The chosen day outlives the arrival of details, but not a move to another time: the first
    // time brings back its own day.
    expect(day()).toBe(ownDay)
  })

  it('a new time keeps the billing method, and a change to an online meeting replaces cash with a card', async () => {
    const page = await open(await slotPath())
    page.wrapper.getComponent(BillingInfo).vm.$emit('selectedMethod', 'LGL')
    await page.settle()
    // The form counts as unsaved after the method has changed, so `saved` is emitted to let the
    // booking through.
    page.wrapper.getComponent(BillingInfo).vm.$emit('saved', true)
    await page.tap('MEETING_LOCATION_OFFLINE')
    await page.tap('PAYMENT_TYPE_Cash')
    await page.pickTime((await slotsOf('andrei-munteanu'))[2])
    // Cash belongs to a meeting at the office. Switching to an online meeting must replace it with
    // "Card", while the billing method "LGL" survives both the new time and the new place.
    await page.tap('MEETING_LOCATION_ONLINE')
    await page.press()
    expect(page.sent('/rest/bookings')).toMatchObject([
      { billingMethod: 'LGL', payment: 'Card', sessionType: 'Online' },
    ])
  })
})

describe('details that have changed since the page was opened', () => {
  const practiceOf = (id: number) => asSpecialist(personById(backend, id)).practice
  // Sets the price in the back end's weekly schedule directly. An open page isn't told about it
  // and can notice the change only by asking again.
  function askForAnHour(price: number) {
    for (const range of practiceOf(2001).week.weekdays.flatMap(({ range }) => range)) range.price = price
  }

  it('the client sees a meeting’s new price before booking, and then pays exactly that price', async () => {
    const page = await open(await slotPath())
    await page.tap('MEETING_LOCATION_OFFLINE')
    await page.tap('PAYMENT_TYPE_Cash')
    // The page still shows the old price here. The press has to discover 480, show it and stop
    // before an order is sent.
    askForAnHour(480)
    await page.press()
    expect(page.lastNotice()).toBe(
      'The price has changed: it is now 480 RON. Please check the total before you book.',
    )
    expect(page.control('INFO_TOTAL_PRICE').text()).toBe('480 RON')
    expect(page.sent('/rest/bookings')).toEqual([])

    // The price rises once more after the client has seen 480. The order must still cost 480,
    // since that is the amount the client agreed to.
    askForAnHour(500)
    await page.press()
    expect(page.sent('/rest/bookings')).toMatchObject([{ sessionType: 'Offline', payment: 'Cash' }])
    expect(ordersIn(backend).at(-1)).toMatchObject({ price: 480 })
  })

  it('a meeting is booked even if the back end can’t find it right after it was reserved', async () => {
    // The order is refused, because a payment would remove all notices.
    const replies: Record<string, unknown> = { 'POST /rest/bookings': { errorMessage: 'No order' } }
    const path = await slotPath()
    const page = await open(path, { replies })
    const dismiss = vi.fn()
    const notices = vi.spyOn(notify, 'notice').mockReturnValue(dismiss)
    await page.tap('MEETING_LOCATION_ONLINE')
    // A function, because the body of a `Response` can be read only once and the request may be
    // repeated.
    const refusal = () => Response.json({ errorMessage: 'No longer available' }, { status: 400 })
    // The id of the appointment is known only once the slot is reserved. The subscription runs
    // after every mutation, so the refusal is in place as soon as the store holds the new id.
    page.store.subscribe(() => {
      replies[`GET /rest/v2/public/bookingWizard/app/${page.store.state.booking.appId}`] = refusal
    })
    await page.press()
    expect(page.sent('/rest/bookings')).toMatchObject([{ sessionType: 'Online', payment: 'Card' }])
    expect(notices.mock.calls.at(-1)?.[0].text).toBe('No order')
    // Two notices were shown and one was dismissed, so "No order" is what the client is left with.
    // The failed lookup itself doesn't stop the order.
    expect([notices.mock.calls.length, dismiss.mock.calls.length]).toEqual([2, 1])

    // For the second press the slot reports a new price. The page must show 480 and wait, so the
    // number of orders stays at 1.
    replies[detailsOf(path)] = { ...page.store.state.booking.bookingAppDetails, initialPrice: 480 }
    await page.press()
    expect(page.control('INFO_TOTAL_PRICE').text()).toBe('480 RON')
    expect(page.sent('/rest/bookings')).toHaveLength(1)
  })

  it('the client sees a meeting’s new time before booking', async () => {
    const page = await open('/andrei-munteanu/app/open-offer')
    await page.tap('MEETING_LOCATION_ONLINE')
    // Moves the start by 15 * 60,000 = 900,000 milliseconds, which is a quarter of an hour. The
    // page has already loaded the old time.
    meetingsOf(backend, 2001).find(({ id }) => id === 'open-offer')!.startDate += 15 * 60_000
    await page.press()
    expect(page.lastNotice()).toContain('The specialist has changed this meeting')
    expect(page.sent('/rest/bookings')).toEqual([])
  })

  it('the booking keeps a name that the client has corrected elsewhere', async () => {
    const page = await open(await slotPath())
    await page.tap('MEETING_LOCATION_ONLINE')
    const client = backend.state.accounts.find((account) => account.case === 'client')!
    // Changes the account behind the page's back. The form still holds the old first name, and
    // booking may not write it back over the new one.
    client.firstName = 'Maja'
    await page.press()
    expect(page.sent('/rest/bookings')).toHaveLength(1)
    expect(client.firstName).toBe('Maja')
  })

  it('the client sees a paid chat’s new price before booking', async () => {
    const replies: Record<string, unknown> = {}
    const page = await open('/ioana-parvulescu/paidChat/oneWeek/7005', { replies })
    for (const offer of practiceOf(2005).paidChat.offers) offer.price = 260
    // Set only after the page has opened, so the first load succeeds and just the check before the
    // booking fails.
    replies['POST /rest/v2/specialist/store/getPaidChatWizardDetails'] = new TypeError('offline')
    await page.press()
    delete replies['POST /rest/v2/specialist/store/getPaidChatWizardDetails']
    // Three presses are needed: the first fails offline, the second finds 260 in place of the 200
    // shown and stops, and the third books at the price that the client has now seen.
    await page.press()
    expect(page.control('INFO_TOTAL_PRICE').text()).toBe('260 RON')
    expect(page.sent('/rest/bookings')).toEqual([])
    await page.press()
    expect(page.sent('/rest/bookings')).toHaveLength(1)
  })
})

it('nothing is ordered if the client leaves the page while it books', async () => {
  // Booking first asks whether the e-mail address is invalid. Holding this answer keeps the
  // booking halfway while the client walks away.
  const email = laterReply()
  const replies = { 'GET /rest/v2/client/invalidEmail': email.reply }
  const page = await open(await slotPath(), { replies })
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.press()
  await page.goTo('/voucher/VOUCHER_500')
  // `null` means that there is no unvalidated address, so this answer would let the booking
  // continue if the page were still open.
  email.arrive({ email: null })
  await page.settle()
  expect(page.sent('/rest/bookings')).toEqual([])
})

it('a paid chat is ordered with the same `saleID` for which the client has accepted the terms', async () => {
  let saleID = 0
  const page = await open('/ioana-parvulescu/paidChat/oneWeek/7005', {
    replies: {
      'POST /rest/v2/specialist/store/getPaidChatWizardDetails': () => ({
        saleID: ++saleID,
        initialPrice: 90,
      }),
      'GET /rest/v2/specialist/store/acceptPaidChatTerms/2': true,
    },
  })
  await page.press()
  expect(page.sent('/rest/bookings')).toMatchObject([{ saleID: '2' }])
  expect(page.sent('/acceptPaidChatTerms/2')).toHaveLength(1)
})

it('removes a specialist’s paid chats from the store when the client leaves', async () => {
  const page = await open('/ioana-parvulescu/paidChat/oneWeek/7005')
  // A function, so that the store is read anew after the unmount. The check for more than 0 before
  // it proves that there was something to remove.
  const offered = () => page.store.state.specialistProfile.activePaidChatProducts.length
  expect(offered()).toBeGreaterThan(0)
  page.wrapper.unmount()
  expect(offered()).toBe(0)
})

it('offers other times if somebody else has taken the chosen time', async () => {
  const path = await slotPath()
  const page = await open(path)
  await page.tap('MEETING_LOCATION_ONLINE')
  // A second client reserves the slot while the page is open. Removing "/slot" from the path
  // leaves the specialist and the start date, which the request expects after its own "slot".
  const other = askAs(backend, 'two-credits')
  await other(`/rest/v2/public/bookingWizard/slot${path.replace('/slot', '')}/acceptBookingTerms`)
  await page.press()
  expect(page.lastNotice()).toBe('This appointment is no longer available')
  expect(page.wrapper.get('#meeting-time').text()).toContain('Please select the time')
  const { options } = page.wrapper.getComponent({ name: 'QPemixSelect' }).props()
  // The taken time must disappear from the choice, not merely be deselected. The options hold
  // start dates as numbers, so the last part of the path is converted before comparing.
  expect(options).not.toContainEqual(expect.objectContaining({ value: Number(path.split('/').at(-1)) }))
})

it('marks a missing place only after the client has tried to book', async () => {
  const page = await open(await slotPath())
  // Searches again on each call, because the marked element comes and goes with the state of the
  // form.
  const marked = () => page.wrapper.find('#meeting-place [aria-invalid=true]')
  expect(marked().exists()).toBe(false)
  await page.press()
  expect(marked().text()).toContain('Please select where the meeting will take place')
  await page.tap('MEETING_LOCATION_ONLINE')
  expect(marked().exists()).toBe(false)
})

it('a visitor’s choice between an online meeting and the office is kept after the login', async () => {
  const page = await open(await slotPath(), { as: '' })
  await page.tap('MEETING_LOCATION_OFFLINE')
  // The form is built for a visitor first and then for the client. The place must pass from one to
  // the other, both in the radio button and in the order.
  await backend.signIn('client')
  page.store.commit('userInfo/updateIsLoggedIn', true)
  await page.settle()
  expect(page.control('MEETING_LOCATION_OFFLINE').attributes('aria-checked')).toBe('true')
  await page.press()
  expect(page.sent('/rest/bookings')).toMatchObject([{ sessionType: 'Offline' }])
})

it('books the chosen place, even if the back end translates the session type "Both"', async () => {
  const [offer] = meetingsOf(backend, 2001).filter(({ id }) => id === 'open-offer')
  // Only the code stays "Both"; the other field carries a translated word. Comparing that word
  // would fail in other languages, so the place must come from the client's choice.
  const details = { ...offer, sessionTypeCode: 'Both', sessionType: 'Ambele', initialPrice: 320 }
  const replies = { 'GET /rest/v2/public/bookingWizard/app/open-offer': details }
  const page = await open('/andrei-munteanu/app/open-offer', { replies })
  await page.tap('MEETING_LOCATION_OFFLINE')
  // The meeting is ordered twice, once for each place, to show that the choice reaches the order
  // and isn't fixed by the first attempt.
  await page.press()
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.press()
  expect(page.sent('/rest/bookings')).toMatchObject([{ sessionType: 'Offline' }, { sessionType: 'Online' }])
})

it('uses the ticked credits, within their limits and the price', async () => {
  const page = await open(await slotPath('adela-nistor'), { as: 'two-credits' })
  expect(page.wrapper.text()).toContain('Orvia credits — 150 Ron')
  const total = () => page.control('INFO_TOTAL_PRICE').text()
  await page.tap('MEETING_LOCATION_ONLINE')
  // The price is 240 RON and this credit holds 150. The entered 900 is cut to 150, which leaves
  // 240 - 150 = 90 to pay.
  await page.useCredit(0, '900')
  expect(document.activeElement).toBe(page.control('CREDITS_TO_USE').element)
  expect(total()).toBe('90 RON')
  // The second credit is limited by the rest of the price and not by its own balance: 95 becomes
  // 90, and the total reaches 0 without going below it.
  await page.useCredit(1, '95')
  expect(total()).toBe('0 RON')
  expect(
    page.wrapper.findAll<HTMLInputElement>('[data-tst=CREDITS_TO_USE]').map(({ element }) => element.value),
  ).toEqual(['150', '90'])

  // 240 - 150 - 89 leaves 1 RON. The total shows this amount, while the text about the card names
  // 2 RON, so the two can differ for very small sums.
  await page.wrapper.findAll('[data-tst=CREDITS_TO_USE]')[1]?.setValue('89')
  expect(total()).toBe('1 RON')
  expect(page.wrapper.get('#payment-total').text()).toContain('with the card is 2 RON')
  await page.wrapper.findAll('[data-tst=CREDITS_TO_USE]')[1]?.setValue('40.5')
  // Unticks the first credit, so only the 40.5 of the second counts: 240 - 40.5 = 199.5. The order
  // must then leave out `creditsConsumed` and carry the other credit in its own field.
  await page.tap('USE_CREDITS')
  expect(total()).toBe('199.5 RON')
  await page.press()
  const [order] = page.sent('/rest/bookings')
  expect(order).not.toHaveProperty('creditsConsumed')
  expect(order).toMatchObject({ externalCredit: expect.stringMatching(/"Norvela".*"value":40.5/) })
})

it('offers a voucher’s credit that is added while the page is open, and keeps the amount that was entered', async () => {
  const page = await open(await slotPath())
  await page.useCredit(0, '50')
  // Counts the requests for the credits at this price. The second one proves that redeeming a
  // voucher made the open page load them again.
  const requests = () => page.sent('/rest/v2/user/details/credits?price=320').length
  expect(requests()).toBe(1)

  await redeemVoucher('WELCOME-100')
  await page.settle()
  expect(requests()).toBe(2)
  expect(page.wrapper.text()).toContain('Orvia credits — 500 Ron')
  // The balance has changed, but the 50 entered before stays: 320 - 50 = 270.
  expect(page.control('INFO_TOTAL_PRICE').text()).toBe('270 RON')
})

it('offers the specialist’s own payment method only for an appointment, and uses no credit with it', async () => {
  const page = await open(await slotPath('adela-nistor'))
  expect(page.wrapper.text()).not.toContain('Full payment')
  // The first entry is an appointment rather than a free slot, and the specialist's own method
  // appears only after it is chosen.
  await page.pickTime((await slotsOf('adela-nistor'))[0])
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.useCredit(0, '50')
  // Choosing this method drops the 50 already entered, so the total goes back from 190 to the full
  // 240, and the order reports "0" credits.
  await page.tap('PAYMENT_TYPE_Full')
  expect(page.control('INFO_TOTAL_PRICE').text()).toBe('240 RON')
  await page.press()
  expect(page.sent('/rest/bookings')).toMatchObject([
    { payment: 'Full', creditsConsumed: '0', externalPayMethod: expect.stringContaining('"value":1') },
  ])
})

it('offers a wire transfer only for a price in RON', async () => {
  const path = await slotPath()
  const reply = await askAs(backend)(detailsOf(path).replace('GET ', ''))
  // Takes the real details and changes nothing but the currency, so that the currency alone can
  // explain the missing payment method.
  const details = { ...(await reply.json()), currency: 'EUR' }
  const page = await open(path, { replies: { [detailsOf(path)]: details } })
  await page.tap('MEETING_LOCATION_ONLINE')
  // Makes sure that accounts for a transfer exist. Without this check, the test would also pass
  // for a specialist who has none.
  expect(details.transferBankAccounts).not.toEqual([])
  expect(page.wrapper.findAll('#payment-types .q-radio')).toHaveLength(1)
})

it.each([
  ['too large', 'application/pdf', 10 * 1024 * 1024 + 1, 'must not exceed 10mb'],
  ['of another type', 'image/gif', 1024, 'type not supported'],
])('refuses a proof of a bank transfer that is %s', async (_, type, size, told) => {
  const page = await open(await slotPath())
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.tap('PAYMENT_TYPE_DirectTransfer')
  const proof = new File([new Uint8Array(size)], 'proof', { type })
  // Emitted on the component because a test can't use the browser's file dialog. A refused file
  // must not be kept, so the next press still asks for the statement.
  page.wrapper.getComponent({ name: 'QFile' }).vm.$emit('update:modelValue', proof)
  expect(page.lastNotice()).toContain(told)
  await page.press()
  expect(page.lastNotice()).toBe('Please upload bank statement')
})

it('marks a missing name and a missing dial code', async () => {
  const page = await open(await slotPath())
  await page.tap('MEETING_LOCATION_ONLINE')
  // A single space must count as an empty name. The phone number is filled in but has no dial
  // code, which makes two marked fields in total.
  await page.control('USER_LAST_NAME').setValue(' ')
  await page.control('PHONE_NO').setValue('07700900111')
  await page.press()
  expect(page.lastNotice()).toContain('personal information')
  expect(page.wrapper.findAll('#personal-info-section .q-field--error')).toHaveLength(2)
})

it.each([
  ['person', 'PERSONAL', 'First Name'],
  ['company', 'LEGAL', 'Company'],
])('marks a %s’s missing billing details, and goes to the first one', async (_, tab, first) => {
  const page = await open(await slotPath(), { as: 'no-billing' })
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.tap(`BILLING_${tab}`)
  await page.press()
  expect(page.lastNotice()).toContain('person or legal form')
  expect(page.wrapper.findAll('#billing-section .q-field--error').length).toBeGreaterThan(4)
  // Focus goes to the first field of the tab that is open, so the expected label differs between a
  // person and a company.
  expect(document.activeElement?.getAttribute('aria-label')).toBe(`${first} *`)
})

it.each([
  [PersonalInformationMinimal, 'personal information'],
  [BillingInfo, 'person tab'],
])('doesn’t book until the changes in the form are saved (%#)', async (form, name) => {
  const page = await open(await slotPath())
  // The cast gives both forms one type. That is enough here, as only `$emit` is used.
  const { vm } = page.wrapper.getComponent(form as typeof BillingInfo)
  await page.tap('MEETING_LOCATION_ONLINE')
  // Both events are sent to either form, which lets one test cover the two ways of reporting
  // unsaved changes. The booking is held back until `saved` comes with true.
  vm.$emit('personalDirty', true)
  vm.$emit('saved', false)
  await page.press()
  expect(page.lastNotice()).toBe(`Please save the data added on ${name}`)
  vm.$emit('saved', true)
  await page.press()
  expect(page.sent('/rest/bookings')).toHaveLength(1)
})

it('bills the corrected name, even if the form had copied the old name from the profile', async () => {
  const page = await open(await slotPath())
  // The checkbox makes the billing form take its name from the profile. From then on the field is
  // disabled, so the client can't correct a stale copy by hand.
  await page.wrapper.get('#billing-section .q-checkbox').trigger('click').then(page.settle)
  await page.control('USER_NAME').setValue('Maja')
  await page.wrapper.get('#personal-save-dirty-changes button').trigger('click').then(page.settle)
  // Saving the personal details must reach the copied name as well; the billing request below
  // would otherwise still send the old one.
  expect(page.control('BILLING_PERSONAL_NAME').element).toMatchObject({ value: 'Maja', disabled: true })
  await page.wrapper.get('#billing-personal-save-dirty-changes button').trigger('click').then(page.settle)
  expect(page.sent('/saveTabBillingInfo')).toMatchObject([
    { person: { name: 'Maja', surename: 'Lindqvist' } },
  ])
})

it('needs an address and a phone number to charge a saved card, but not for cash', async () => {
  let personDetails = ['Petru Sandu', 'RO', 'Strada Lungă 1']
  // A function, so that a later request sees the longer `personDetails` assigned further down. The
  // values are told apart by position: the phone number comes eighth, and the empty strings keep
  // its place.
  const client = () => ({ panMasked: '5*** &44', payFaster: true, billingMethod: 'PRSN', personDetails })
  const page = await open(await slotPath(), {
    replies: { 'GET /rest/v2/public/bookingWizard/client/details': client },
  })
  await page.tap('MEETING_LOCATION_OFFLINE')
  // The saved card is refused because the phone number is missing. With cash, the same incomplete
  // details are enough to go on.
  await page.press()
  expect(page.lastNotice()).toContain('Pay Faster')
  expect(openBrowserWindow).not.toHaveBeenCalled()

  await page.tap('PAYMENT_TYPE_Cash')
  await page.press()
  expect(openBrowserWindow).toHaveBeenCalledOnce()

  await page.pickTime((await slotsOf('andrei-munteanu'))[2])
  await page.tap('MEETING_LOCATION_ONLINE')
  personDetails = ['Petru Sandu', 'RO', 'Strada Lungă 1', '', '', '', '', '0722000000']
  // Tells the page that the billing details were saved; the reply for the client now includes the
  // phone number.
  page.wrapper.getComponent(BillingInfo).vm.$emit('saved', true)
  await page.press()
  // The masked number "5*** &44" must be encoded in the URL: the space becomes "+" and "&" becomes
  // "%26". A bare "&" would end the parameter early.
  expect(openBrowserWindow).toHaveBeenLastCalledWith(
    expect.stringContaining('&pm=5***+%2644&pf=true&langCode=en'),
  )
})

it('reserves the slot again after the reservation of an earlier try has run out', async () => {
  const page = await open(await slotPath())
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.press()
  // Swaps the id of the reservation for one that doesn't belong to it, which stands for a
  // reservation that has run out.
  page.store.commit('booking/setAppId', 'released')
  const shown = new Set<string>()
  // Keeps the notices that are visible at the moment: showing one adds its text, and the returned
  // function removes it when the page dismisses it. A plain list of calls would also contain the
  // ones already gone.
  vi.spyOn(notify, 'notice').mockImplementation(({ text = '' }) => {
    shown.add(text)
    return () => shown.delete(text)
  })
  await page.press()
  expect([...shown]).toEqual(['Please try to book this meeting again'])
  // The press before this one only asks the client to try again; this one reserves the slot anew
  // and sends the second order.
  await page.press()
  expect(page.sent('/rest/bookings')).toHaveLength(2)
})

it('orders nothing while the e-mail address isn’t validated', async () => {
  // An address in this reply means that it still has to be validated. With `null` the booking
  // would go on.
  const replies = { 'GET /rest/v2/client/invalidEmail': { email: 'maya@example.com' } }
  const page = await open(await slotPath(), { replies })
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.press()
  expect(page.lastNotice()).toContain('resend you the validation email to maya@example.com')
  expect(page.sent('/rest/bookings')).toEqual([])
})

it('sends a message once, and only to the specialist for whom it was written', async () => {
  const page = await open(await slotPath('oksana-melnyk'))
  const startDate = (await slotsOf('mateo-ferrer'))[1]?.startDate
  // Leaves a message for one specialist while the page shows another. The first booking must not
  // carry it, and must not discard it either.
  book(() => {}, { specialist: 'mateo-ferrer', startDate, bookingMessage: 'For Mateo' })
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.press()
  await page.goTo(`/mateo-ferrer/slot/${startDate}`)
  await page.press()

  const [other, his] = page.sent('/bookFree')
  expect(other).not.toHaveProperty('bookingMessage')
  expect(his).toHaveProperty('bookingMessage', 'For Mateo')
  // The message is cleared once it has been sent, so a later booking can't send it again.
  expect(page.store.state.appointments.bookingMessage).toBeNull()
})

it.each([
  ['includes a message that the client has sent', true],
  ['leaves out a message that the client hasn’t sent yet', false],
])('after a reload, the booking of a guidance session %s', async (_, isHandedOver) => {
  const draft = JSON.stringify({ message: 'I can’t sleep', isHandedOver })
  // Stored before the page opens, as after a reload: the store is empty then, and the message can
  // come only from here.
  getLocalStorage().setItem('freeMeetingState', draft)
  const page = await open(await slotPath('pemix'))
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.press()
  // `Object` returns the booking itself, but typed so that the property can be read even if it is
  // absent.
  const words = page.sent('/bookFree').map((booking) => Object(booking).bookingMessage)
  expect(words).toEqual([isHandedOver ? 'I can’t sleep' : undefined])
  // A message that was sent is removed from the storage. An unsent draft stays exactly as it was,
  // because the client may still want to finish it.
  expect(getLocalStorage().getItem('freeMeetingState')).toBe(isHandedOver ? null : draft)
})

it('doesn’t send an older message in place of one that the client has taken back', async () => {
  const page = await open(await slotPath('oksana-melnyk'), { as: 'reserved' })
  // An empty text isn't the same as no text: it records that the client has withdrawn the message,
  // so nothing older may take its place.
  page.store.commit('appointments/setBookingMessage', { specialist: 'pemix', text: '' })
  await page.goTo(await slotPath('pemix'))
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.press()
  const [booking] = page.sent('/bookFree')
  expect(Object(booking).bookingMessage).toBeUndefined()
  expect(booking).toHaveProperty('uuid')
})

const benefit = { as: 'company', slug: 'serban-stoica', path: 'POST /rest/v2/client/company/book' } as const
const free = {
  as: 'client',
  slug: 'oksana-melnyk',
  path: 'POST /rest/v2/appointment/action/bookFree',
} as const
// Without an answer or with a 500, the meeting may have been booked all the same, so the page
// sends the client to the appointments instead of inviting a second try. A 400 is a clear refusal;
// a free meeting then keeps its form, while a benefit leads back.
it.each([
  ['a benefit', benefit, 'no answer', 'Your booking couldn’t be checked', 'Appointments'],
  ['a benefit', benefit, 500, 'Your booking couldn’t be checked', 'Appointments'],
  ['a benefit', benefit, 400, 'Uh-oh! Booking failed', 'Return to previous page'],
  ['a free meeting', free, 'no answer', 'Your booking couldn’t be checked', 'Appointments'],
  ['a free meeting', free, 400, 'Complete your booking', 'Create booking'],
])('booking %s (%o) with %s as reply leads to "%s"', async (_, { as, slug, path }, status, title, way) => {
  // A number becomes a response with that status, and the text becomes an error, as if the network
  // had failed. It is built per request, since a response can be read only once.
  const reply = () =>
    typeof status === 'number' ? Response.json({ errorMessage: 'No' }, { status }) : new Error(status)
  const page = await open(await slotPath(slug), { as, replies: { [path]: reply } })
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.press()
  expect(page.wrapper.get('h1').text()).toBe(title)
  expect(page.wrapper.get('.booking-wizard > .q-btn').text()).toBe(way)
})

it.each([
  ['the credits that the client had chosen', 0, '20 RON', '300'],
  ['what is left of the credits that the client had chosen', -250, '170 RON', '150'],
])('after a declined payment, the booking form uses %s', async (_, change, total, creditsConsumed) => {
  const path = await slotPath()
  const page = await open(path)
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.useCredit(0, '300')
  page.wrapper.getComponent(BillingInfo).vm.$emit('selectedMethod', 'LGL')
  await page.settle()
  page.wrapper.getComponent(BillingInfo).vm.$emit('saved', true)
  await page.press()
  page.wrapper.unmount()
  // Opening the page again before the payment has failed shows that the chosen credits survive a
  // reload.
  const reloaded = await open(path)
  expect(reloaded.control('INFO_TOTAL_PRICE').text()).toBe('20 RON')
  reloaded.wrapper.unmount()
  const [order] = ordersIn(backend)
  // The order must fail before the wallet is changed, so that the change applies to what the
  // client has after the declined payment.
  failOrder(backend, order!, failures.declined)
  addCredit(backend, order!.buyerId, { name: 'Pemix', value: change })

  const next = await open(`${path}?rediFrom=mobilpay&orderId=${order!.id}`)
  // The address says that the client comes back from a payment, so the page offers ways to
  // continue first. The form appears after the first of them is chosen.
  await next.wrapper.get('.q-item[role=button]').trigger('click').then(next.settle)
  expect(next.control('INFO_TOTAL_PRICE').text()).toBe(total)
  next.wrapper.getComponent(BillingInfo).vm.$emit('saved', true)
  await next.press()
  expect(next.sent('/rest/bookings')).toMatchObject([{ creditsConsumed }])
})

it.each([
  ['another card after a declined payment', 'mobilpay', 'pm=null'],
  ['the saved card after a bank transfer', 'directtransfer', 'pm=5***'],
])('a new try uses %s', async (_, rediFrom, card) => {
  const person = ['Petru Sandu', 'RO', 'Strada Lungă 1', '', '', '', '', '0722000000']
  const client = { panMasked: '5***', payFaster: true, billingMethod: 'PRSN', personDetails: person }
  // Both replies are errors, and only `translationKey` differs: it is null for the declined
  // payment and says "processing" for the transfer.
  const reply = () =>
    Response.json(
      { errorCode: -1, translationKey: rediFrom === 'mobilpay' ? null : 'app.payment.processing' },
      { status: 400 },
    )
  const page = await open(`${await slotPath()}?rediFrom=${rediFrom}&orderId=7`, {
    replies: {
      'GET /rest/v2/public/bookingWizard/client/details': client,
      'GET /rest/v2/appointment/info/verifyBookingOrder/7': reply,
    },
  })
  await page.wrapper.get('.q-item[role=button]').trigger('click').then(page.settle)
  await page.tap('MEETING_LOCATION_ONLINE')
  await page.press()
  // After a declined card the URL must not name it again, hence `pm=null`. A transfer says nothing
  // against the saved card, so that one is used.
  expect(openBrowserWindow).toHaveBeenCalledWith(expect.stringContaining(`${card}&pf=true`))
})

it('the page says that a meeting requires a subscription, but offers to try again after a server error', async () => {
  const path = await slotPath('elena-voicu', 1)
  const replies: Record<string, unknown> = {
    [detailsOf(path)]: Response.json({ errorMessage: 'Oops' }, { status: 500 }),
  }
  const page = await open(path, { replies })
  delete replies[detailsOf(path)]
  await page.wrapper.get('[role=alert] button').trigger('click').then(page.settle)
  expect(page.wrapper.text()).toContain('can be booked for free if you have an active Dasolin subscription')

  page.wrapper.unmount()
  // This slot is refused by the back end itself. Unlike the server error above, trying again can't
  // help, so the page explains the requirement instead.
  const refused = await open(await slotPath('elena-voicu', 2))
  expect(refused.control('BOOKING_STATUS_failed').text()).toBe('Uh-oh! Meeting unavailable')
  expect(refused.wrapper.text()).toContain('requires a Dasolin subscription associated')
  expect(refused.lastNotice()).toBe('The selected meeting requires an active Dasolin subscription')
})

it('sells the voucher in the route, for the recipient that the client chooses', async () => {
  const page = await open('/voucher/VOUCHER_500')
  // The page is already open for another voucher. Price and order must follow the route and not
  // the voucher that was loaded first.
  await page.goTo('/voucher/VOUCHER_800')
  await page.tap('VOUCHER_FOR_SOMEBODY_ELSE')
  expect(page.control('INFO_TOTAL_PRICE').text()).toBe('750 RON')
  await page.press()
  expect(openBrowserWindow).toHaveBeenCalledWith(
    expect.stringContaining('code=VOUCHER_800&billingType=PRSN&buyForMe=false'),
  )

  await page.goTo('/andrei-munteanu/app/open-offer')
  page.router.back()
  // `back()` returns no promise, so the test repeats this lookup until the control exists. The
  // recipient must still be the one chosen before leaving.
  await vi.waitFor(() => page.control('VOUCHER_FOR_SOMEBODY_ELSE'))
  expect(page.control('VOUCHER_FOR_SOMEBODY_ELSE').attributes('aria-checked')).toBe('true')
})

it('lets the client choose another voucher if the voucher in the link is no longer sold', async () => {
  const page = await open('/voucher/VOUCHER_1')
  expect(page.wrapper.get('[role=alert]').text()).toBe('There is no such voucher')
  expect(page.control('COMPLETE_BOOKING').attributes('disabled')).toBeDefined()
  // Choosing a voucher that exists must undo the error completely: the price appears and the
  // button works again.
  page.wrapper.getComponent({ name: 'QSelect' }).vm.$emit('update:modelValue', 'VOUCHER_500')
  await page.settle()
  expect(page.control('INFO_TOTAL_PRICE').text()).toBe('475 RON')
  expect(page.control('COMPLETE_BOOKING').attributes('disabled')).toBeUndefined()
})

it.each([
  ['/ioana-parvulescu/paidChat/oneWeek/7005', 'Ioana'],
  ['/adela-nistor/app/', 'Adela'],
])('shows who sells %s, even if the URL has another specialist’s name', async (start, seller) => {
  // The table is built before any test runs, when the back end can't be asked yet. A path that
  // ends in "/" is therefore completed here with the id of an appointment.
  const path = start.endsWith('/') ? start + (await slotsOf('adela-nistor'))[0]?.id : start
  // Without the `g` flag only the first match is replaced, which is the specialist's name:
  // "/a/app/7" becomes "/b/app/7". The page must then correct the address to the real seller.
  const { wrapper, router } = await open(path.replace(/[\w-]+/, 'andrei-munteanu'))
  expect(router.currentRoute.value.path).toBe(path)
  expect(wrapper.get('.meeting-specialist').text()).toContain(seller)
})

it('shows visitors the offer, and a login instead of the form', async () => {
  const { wrapper, control } = await open('/ioana-parvulescu/paidChat/oneWeek/7005', { as: '' })
  expect(control('APP_PRICE').text()).toBe('200')
  expect(wrapper.findAll('h2').map((title) => title.text())).toEqual([
    '1 Paid chat information',
    'Log in to your account',
  ])
  // The complete list of buttons is compared, so a booking button that visitors could see would
  // fail the test.
  expect(wrapper.findAll('.q-btn').map((button) => button.text())).toEqual(['Sign in', 'Create account'])
})
