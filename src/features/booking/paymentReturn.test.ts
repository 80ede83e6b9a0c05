/*
 * Opens the booking page against a backend that runs within the test and checks which outcome of a
 * payment the client sees. The first group opens addresses with the query of a returning payment
 * and mostly gives prepared replies to the order check. The second group places orders in the
 * shared `backend`, replaces the payment window by a fake one, and changes the order while that
 * window is open or after it has closed. Reopening a page then shows what the device has
 * remembered. Order counts and the number `ORV-100001` hold only if each test starts without
 * orders.
 */
import { describe, expect, it, vi } from 'vitest'
import { eventBus } from '@/core/eventBus'
import { askConfirmation } from '@/core/notices/confirmation'
import { rememberOrder } from '@/features/payment'
import { openBrowserWindow } from '@/plugins/inAppBrowser'
import { failures } from '../../../backend/money/order'
import { awaitMoney, completeOrder, failOrder, ordersIn } from '../../../backend/money/orders'
import { askAs } from '../../../tests/support/askBackend'
import { backend, detailsOf, open, slotPath, slotsOf } from '../../../tests/support/bookingPage'

// Vitest moves `vi.mock` calls above the imports, so the page gets the replaced modules too.
vi.mock('@/plugins/inAppBrowser')
// The client agrees to every question unless a test overrides the answer.
vi.mock('@/core/notices/confirmation', () => ({ askConfirmation: vi.fn(async () => true) }))

describe('the return from a payment', () => {
  const verify = 'GET /rest/v2/appointment/info/verifyBookingOrder/7'
  // Creates a new response for each request, because a response body can be read only once.
  const gone = () => Response.json({ errorMessage: 'Gone' }, { status: 400 })

  // In the second case the order number decodes to `<img src>`. Finding it in the page's text
  // proves that it is shown as characters. As markup it would become an element and be absent from
  // the text.
  it.each([
    ['rediFrom=stripe&orderId=7', 'Your booking is set'],
    ['rediFrom=directtransfer&directpay=y&orderId=%3Cimg%20src%3E', 'Use the payment code <img src> as'],
  ])('shows the outcome even if the details can’t be loaded: %s', async (query, text) => {
    const path = await slotPath()
    const page = await open(`${path}?${query}`, { replies: { [verify]: true, [detailsOf(path)]: gone } })
    expect(page.wrapper.text()).toContain(text)
    // Only the device that placed the order knows the amount that is left to pay after credits.
    expect(page.wrapper.text()).not.toContain('Amount:')
  })

  it('shows no bank accounts while a card payment is pending', async () => {
    rememberOrder('7', { payment: 'Card' })
    // The bank transfer's address above has `directpay=y` as well, so this parameter alone must
    // not bring up the bank accounts.
    const page = await open(`${await slotPath()}?rediFrom=mobilpay&directpay=y&orderId=7`)
    expect(page.wrapper.text()).toContain('Payment method:Credit Card')
    expect(page.wrapper.text()).not.toContain('Bank account:')
  })

  it('sends the confirmation e-mail again after a failed try, but not twice in a row', async () => {
    const resend = 'POST /rest/v2/client/resendOnBookingEmail'
    const replies: Record<string, unknown> = { [verify]: true, [resend]: new Error('offline') }
    const appId = (await slotsOf('andrei-munteanu'))[0]?.id
    const page = await open(`/andrei-munteanu/app/${appId}?rediFrom=stripe&orderId=7`, { replies })
    for (let taps = 0; taps < 3; taps++) {
      await page.wrapper.get('button.link').trigger('click').then(page.settle)
      // Changes the object that the open page already uses, so the first tap fails and the later
      // ones would succeed.
      replies[resend] = true
    }
    // Three taps make two requests: the failed one and the successful one. The third tap sends
    // nothing.
    expect(page.sent('resendOnBookingEmail')).toEqual([appId, appId])
  })

  it('reports the purchase to the analytics once, and not again after a reload', async () => {
    // The check at the end compares the whole array, so events from elsewhere must not be in it.
    window.dataLayer = []
    const page = await open(await slotPath(), { replies: { [verify]: true } })
    await page.goTo(`${location.pathname}?rediFrom=mobilpay&orderId=7`)
    // The page itself adds `context=success`. The address opened below therefore differs from the
    // one with which the client came back.
    expect(location.search).toBe('?rediFrom=mobilpay&orderId=7&context=success')
    page.wrapper.unmount()
    await open(location.pathname + location.search, { replies: { [verify]: true } })
    // `toMatchObject` tolerates further properties in an event, but the array must have exactly
    // two entries. A purchase reported again after the reload would fail here.
    expect(window.dataLayer).toMatchObject([
      { event: 'thankYouPage', specialist: 'Andrei Munteanu' },
      {
        event: 'purchase',
        ecommerce: { transaction_id: '7', value: 320, items: [{ item_category: 'appointment' }] },
      },
    ])
  })
})

describe('a payment from which the client doesn’t return', () => {
  const ioana = '/ioana-parvulescu/paidChat/oneWeek/7005'
  // Looks the order up at the time of the call, because it doesn't exist before the client has
  // pressed the button.
  const lastOrder = () => ordersIn(backend).at(-1)!
  // What can happen to the latest order on the backend. The last entry leaves it as it was placed,
  // as when the client closes the window without paying.
  const whatHappens = {
    'is charged': () => completeOrder(backend, lastOrder()),
    'is on its way': () => awaitMoney(backend, lastOrder()),
    'is declined': () => failOrder(backend, lastOrder(), failures.declined),
    'isn’t touched': () => {},
  }
  type Happening = keyof typeof whatHappens

  /** Opens the payment window, lets the given thing happen to the payment, and closes the window. */
  function closeAfter(happening: Happening) {
    // The fake window requests the address it is given, as a browser would, and passes a redirect
    // to a `/payment/` page on as `loadstart`. Only then does the payment change, and `exit` comes
    // last, so the page finds the new state when it reacts to the closing.
    vi.mocked(openBrowserWindow).mockImplementation((url) => {
      const handlers: Record<string, (event: never) => void> = {}
      async function run() {
        const { pathname, search } = new URL(url)
        const reply = await askAs(backend, 'client')(pathname + search)
        const next = reply.headers.get('Location')!
        if (next.includes('/payment/')) handlers.loadstart?.({ url: location.origin + next } as never)
        whatHappens[happening]()
        handlers.exit?.({} as never)
      }
      // Starts in a later microtask, so the caller first receives the window object and can
      // register its handlers.
      void Promise.resolve().then(run)
      // Keeps one handler per event name. `close` does nothing, so `exit` is fired once, at the
      // end of `run`.
      return { addEventListener: (name, handler) => void (handlers[name] = handler), close() {} }
    })
  }

  // Fills in the form, submits it and waits for the outcome. Only a meeting needs a location and a
  // way to pay; for chats and vouchers `way` isn't tapped, so they rely on the form's own
  // selection.
  async function order(path: string, way: string, happening: Happening, replies = {}) {
    const page = await open(path, { replies })
    const isMeeting = path.includes('/slot/')
    // Cash is offered only for meetings at the office, so the location must be chosen before the
    // way to pay.
    if (isMeeting) await page.tap(`MEETING_LOCATION_${way === 'Cash' ? 'OFFLINE' : 'ONLINE'}`)
    // 320 is the full price of the meeting, so nothing is left for another way to pay.
    if (way === 'Credits') await page.useCredit(0, '320')
    else if (isMeeting) await page.tap(`PAYMENT_TYPE_${way}`)
    if (way === 'DirectTransfer') {
      const proof = new File(['paid'], 'proof.pdf', { type: 'application/pdf' })
      // Hands the file over through the field's own event, without a file dialog.
      page.wrapper.getComponent({ name: 'QFile' }).vm.$emit('update:modelValue', proof)
    }
    // Must come before the press, which can open the payment window at once.
    closeAfter(happening)
    await page.press()
    // The form is `inert` while the order is in progress. The wait ends when it can be used again
    // or has given way to the outcome.
    await vi.waitFor(() => expect(page.wrapper.find('.booking-setup[inert]').exists()).toBe(false))
    await page.settle()
    return page
  }

  // "a meeting" stands for a slot whose path is awaited only when the test runs. The other goods
  // are paths already. `context` is the end of the status control's name.
  it.each<[goods: string, way: string, happening: Happening, context: string, text: string]>([
    ['a meeting', 'Card', 'is charged', 'success', 'The payment was confirmed'],
    ['a meeting', 'Card', 'is on its way', 'pending', 'no need to pay again'],
    ['a meeting', 'Card', 'is declined', 'setup', 'Complete your booking'],
    ['a meeting', 'Card', 'isn’t touched', 'setup', 'Complete your booking'],
    ['a meeting', 'Credits', 'isn’t touched', 'success', 'Payment method:Orvia credits'],
    ['a meeting', 'Cash', 'isn’t touched', 'success', 'Pay at specialists office after the meeting'],
    ['a meeting', 'DirectTransfer', 'isn’t touched', 'pending', 'please don’t transfer it again'],
    [ioana, 'Card', 'is charged', 'success', '7 days of written conversation'],
    [ioana, 'Card', 'isn’t touched', 'setup', 'Complete your booking'],
    ['/voucher/VOUCHER_500', 'Card', 'is charged', 'success', 'Your voucher has been successfully processed'],
    ['/voucher/VOUCHER_500', 'Card', 'is declined', 'setup', 'Complete your booking'],
  ])(
    'the page shows the outcome after the payment window closes (%s by %s, the payment %s)',
    async (goods, way, happening, context, text) => {
      const page = await order(goods === 'a meeting' ? await slotPath() : goods, way, happening)
      expect(page.control(`BOOKING_STATUS_${context}`)).toBeDefined()
      expect(page.wrapper.text()).toContain(text)
      expect(page.wrapper.text()).not.toContain('Finalise your payment')
      // A client who comes back to the form without having paid gets no notice.
      if (context === 'setup') expect(page.lastNotice()).toBeUndefined()
    },
  )

  it('while a bank transfer is on its way, the client must confirm before paying by card as well', async () => {
    const path = await slotPath()
    const { wrapper } = await order(path, 'DirectTransfer', 'isn’t touched')
    wrapper.unmount()
    const page = await open(path)
    const payByCard = () => page.wrapper.get('.q-item[role=button]').trigger('click').then(page.settle)
    // Holds for the first question only. The second tap gets the usual `true`, so the pending
    // status gives way to the form.
    vi.mocked(askConfirmation).mockResolvedValueOnce(false)
    await payByCard()
    expect(page.control('BOOKING_STATUS_pending')).toBeDefined()
    await payByCard()
    expect(page.control('BOOKING_STATUS_setup')).toBeDefined()
    expect(vi.mocked(askConfirmation).mock.lastCall?.[0]).toContain('you pay twice')
  })

  it.each([
    ['when the client books again', (page: Awaited<ReturnType<typeof open>>) => page.press()],
    ['when the browser restores the form after Back', () => eventBus.emit('reload')],
  ])('a payment charged after its window had closed is shown as successful %s', async (_, comeBack) => {
    const page = await order(ioana, 'Card', 'isn’t touched')
    // The window has already closed, so no event tells the page about the charge. It has to check
    // the order again.
    whatHappens['is charged']()
    await comeBack(page)
    await page.settle()
    expect(page.control('BOOKING_STATUS_success')).toBeDefined()
    // A single order proves that pressing the button again showed the old payment instead of
    // starting another.
    expect(ordersIn(backend)).toHaveLength(1)
  })

  it('if the phone closes the app during a payment, the same page later shows the outcome, but only once', async () => {
    const page = await open(ioana)
    // This window never fires `exit`, so the page is unmounted in the middle of the payment.
    vi.mocked(openBrowserWindow).mockReturnValue({ addEventListener() {}, close() {} })
    await page.press()
    page.wrapper.unmount()
    whatHappens['is charged']()

    // The order of the visits matters. A page for other goods must neither show the outcome nor
    // use it up, the page of the paid chat shows it, and the next visit starts with an empty form.
    for (const [path, context] of [
      [await slotPath(), 'setup'],
      [ioana, 'success'],
      [ioana, 'setup'],
    ]) {
      const next = await open(path!)
      expect(next.control(`BOOKING_STATUS_${context}`)).toBeDefined()
      next.wrapper.unmount()
    }
  })

  it.each([
    ['a voucher', '/voucher/VOUCHER_500', ''],
    ['a meeting', '', ''],
    ['a meeting opened from the client’s appointments', '', '/andrei-munteanu/app/'],
  ])('after another order, %s that is already paid isn’t sold twice', async (_, goods, ownMeetings) => {
    const path = goods || (await slotPath())
    const first = await order(path, 'Card', 'isn’t touched')
    // The third case reopens the meeting by this number instead of by its slot.
    const { appId } = first.store.state.booking
    first.wrapper.unmount()
    whatHappens['is charged']()
    // Makes the paid order no longer the latest one, so remembering just the last order wouldn't
    // be enough.
    const other = await order('/voucher/VOUCHER_800', 'Card', 'isn’t touched')
    expect(other.control('BOOKING_STATUS_setup')).toBeDefined()
    other.wrapper.unmount()
    const page = await open(ownMeetings ? ownMeetings + appId : path)
    expect(page.control('BOOKING_STATUS_success')).toBeDefined()
  })

  // `asked` counts the requests that name the first order. After 31 minutes the page still checks
  // it once; after 8 * 24 * 60 = 11,520 minutes, or eight days, it doesn't, even though the order
  // has been charged. Both cases end with a second order.
  it.each<[string, happening: Happening, next: Happening, minutes: number, asked: number]>([
    ['half an hour after the client left it unpaid', 'isn’t touched', 'isn’t touched', 31, 1],
    ['a week after it was reported as pending', 'is on its way', 'is charged', 8 * 24 * 60, 0],
  ])('an earlier payment doesn’t prevent a new order %s', async (_, happening, next, minutes, asked) => {
    const { wrapper } = await order(ioana, 'Card', happening)
    wrapper.unmount()
    whatHappens[next]()
    // Replaces only `Date`. Timers keep running, so waiting for the page still works.
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + minutes * 60_000 })
    vi.mocked(openBrowserWindow).mockReturnValue({ addEventListener() {}, close() {} })
    const page = await open(ioana)
    await page.press()
    expect(page.sent('ORV-100001')).toHaveLength(asked)
    expect(ordersIn(backend)).toHaveLength(2)
  })

  it('a payment that is on its way for more than half an hour can’t be made a second time', async () => {
    const { wrapper } = await order(ioana, 'Card', 'is on its way')
    wrapper.unmount()
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 31 * 60_000 })
    // The second visit shows that a pending outcome, unlike a successful one, isn't used up by
    // being displayed.
    for (let visits = 0; visits < 2; visits++) {
      const page = await open(ioana)
      expect(page.control('BOOKING_STATUS_pending')).toBeDefined()
      page.wrapper.unmount()
    }
  })

  it('the client can check a payment again if its outcome is unknown', async () => {
    const replies: Record<string, unknown> = {}
    const path = 'GET /rest/v2/appointment/info/verifyBookingOrder/ORV-100001'
    replies[path] = new Error('offline')
    const page = await order(await slotPath(), 'Card', 'is charged', replies)
    expect(page.control('BOOKING_STATUS_failed').text()).toBe('Your payment couldn’t be checked')
    // Without the prepared reply, the check reaches the backend, where the order is already
    // charged.
    delete replies[path]
    await page.wrapper.get('.booking-wizard > .q-btn').trigger('click').then(page.settle)
    expect(page.control('BOOKING_STATUS_success')).toBeDefined()
  })

  it('a payment that seemed to have failed is checked again, because the card may still be charged', async () => {
    const path = 'GET /rest/v2/appointment/info/verifyBookingOrder/ORV-100001'
    const replies: Record<string, unknown> = {}
    replies[path] = () => {
      // Removes itself before failing, so only the first check is offline and later ones get the
      // backend's answer.
      delete replies[path]
      throw new TypeError('offline')
    }
    const page = await order('/voucher/VOUCHER_500', 'Card', 'isn’t touched', replies)
    expect(page.control('BOOKING_STATUS_failed').text()).toBe('Uh-oh! Payment failed')
    page.wrapper.unmount()
    whatHappens['is charged']()
    const form = await open('/voucher/VOUCHER_500')
    expect(form.control('BOOKING_STATUS_success')).toBeDefined()
  })

  it('while the outcome of a payment is unknown, the booking form opens, but the client can’t pay again', async () => {
    const { wrapper } = await order(ioana, 'Card', 'isn’t touched')
    wrapper.unmount()
    // Every check fails during this visit, so the page can't learn that the order is unpaid.
    const replies = { 'GET /rest/v2/appointment/info/verifyBookingOrder/ORV-100001': new Error('offline') }
    const page = await open(ioana, { replies })
    expect(page.control('BOOKING_STATUS_setup')).toBeDefined()
    await page.press()
    expect(page.control('BOOKING_STATUS_failed').text()).toBe('Your payment couldn’t be checked')
    // The press led to another check, not to a second order.
    expect(ordersIn(backend)).toHaveLength(1)
  })
})
