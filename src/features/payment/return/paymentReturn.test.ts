/*
 * Checks both halves of a payment in the app: the window in which the user pays, and the check of
 * the order after the return. The first half replaces the browser window with a stub whose events
 * the test fires, and then looks at the real URL, the stored session and the windows opened. The
 * second half puts a return URL into the browser's history, calls `verifyPaymentReturn` directly
 * and compares its result, its requests and its notices. Both halves share `notices`, where a
 * dismissed notice becomes an empty text but keeps its place.
 */
import { flushPromises } from '@vue/test-utils'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { createRouter, createWebHistory, type RouteParamsGeneric } from 'vue-router'
import { notify } from '@/core/notices/notify'
import { setI18n, setStore } from '@/core/sharedInstances'
import { getLocalStorage } from '@/core/storage'
import { createAppI18n } from '@/i18n'
import { openBrowserWindow } from '@/plugins/inAppBrowser'
import { createStore } from '@/store'
import { answerRequests } from '../../../../tests/support/replies'
import { openPaymentInAppBrowser } from './openPaymentInAppBrowser'
import { verifyPaymentReturn } from './verifyPaymentReturn'

// `open` below sets what the mocked function returns. The tests count on `isWebsite` being false
// here, because payments would otherwise load a page and open no window.
vi.mock('@/plugins/inAppBrowser')

let notices: string[]

beforeEach(() => {
  getLocalStorage().clear()
  setI18n(createAppI18n().i18n.global)
  notices = []
  for (const kind of ['success', 'info', 'error'] as const) {
    vi.spyOn(notify, kind).mockImplementation(({ text }) => {
      // `push` returns the new length, so the notice's index is one less.
      const place = notices.push(`${kind}: ${text}`) - 1
      // The function that dismisses the last notice outlives a test, because `outcomeNotice` keeps
      // it in a module variable. Through `shown` it still writes to the old test's array. With
      // `notices` it would put an empty text at index 0 of the new array and shift the notices
      // that follow.
      const shown = notices
      return () => void (shown[place] = '')
    })
  }
})

describe('the payment window', () => {
  async function open(kind?: 'buyPack', url = `${location.origin}/rest/bookings?orderID=1`) {
    const handlers: Record<string, (event: never) => void> = {}
    const close = vi.fn()
    vi.mocked(openBrowserWindow).mockReturnValue({
      addEventListener: (name, handler) => void (handlers[name] = handler),
      close,
    })
    const component = { render: () => null }
    const routes = [
      { path: '/provider/store', component },
      { path: '/provider/purchases', name: 'prov-pemixStoreInvoices', component },
    ]
    const router = createRouter({ history: createWebHistory(), routes })
    // The query `old=1` shows later whether the page has stayed as it was.
    await router.push('/provider/store?old=1')
    // The `&` in the token reveals a missing encoding: the window's URL must contain `a%26b`.
    getLocalStorage().setItem('SSOcookie', 'a&b')
    const ended = openPaymentInAppBrowser(url, router, kind)
    // Keeps a rejection from counting as unhandled while the promises are flushed. `ended` itself
    // still rejects for the test that awaits it.
    ended.catch(() => {})
    // The window opens only after an earlier payment has been checked.
    await flushPromises()
    // If no window was opened, there is no handler, and firing an event does nothing.
    return { ended, close, router, fire: (name: string, url = '') => handlers[name]?.({ url } as never) }
  }

  // The two rows take the two ways through `goToReturn`. Without a kind, the return leads to the
  // page that is already open, so the route is replaced and the original URL restored. With
  // `buyPack`, it leads from the store to the purchases, so the route is pushed.
  it.each([
    [undefined, '/provider/store', '?rediFrom=directtransfer&orderId=a%2Fb%3D&error=50%25+off?'],
    ['buyPack' as const, '/provider/purchases', '?rediFrom=stripe&orderId=7&purchase=PACK'],
  ])('for %s, opens %s with the query unchanged, and keeps the user logged in', async (kind, path, query) => {
    const { ended, close, fire } = await open(kind)
    expect(openBrowserWindow).toHaveBeenLastCalledWith(expect.stringMatching(/=1&explicitAuth=a%26b$/))
    fire('loadstart', 'https://bank.example/3ds?step=1')
    expect(close).not.toHaveBeenCalled()

    // Plays the card page, which removes the token. `payInWindow` has to store its own copy again,
    // not the `explicitAuth` from the return URL, which must also be gone from the address.
    getLocalStorage().removeItem('SSOcookie')
    fire('loadstart', `https://orvia.example/elsewhere${query}&explicitAuth=strangers`)
    await ended
    expect(close).toHaveBeenCalledOnce()
    expect(location.pathname + location.search).toBe(path + query)
    expect(getLocalStorage().getItem('SSOcookie')).toBe('a&b')
  })

  it('doesn’t change the page if the user closes the window', async () => {
    const { ended, fire } = await open()
    fire('exit')
    await ended
    expect(location.search).toBe('?old=1')
  })

  const purchases = 'POST /rest/v2/specialist/paid-pemix-invoices'
  const verify = 'GET /rest/v2/appointment/info/verifyBookingOrder/P%2F1'
  // After `exit`, the app knows the order only from the list of purchases. An empty list still
  // counts as an answer, so the store stays open. A failed request makes `optional` return
  // nothing, and the purchases open without an order, so that the user can look for herself.
  it.each([
    ['is paid', { [verify]: true }, '/provider/purchases?rediFrom=stripe&orderId=P%2F1&purchase=PACK'],
    [
      'isn’t paid',
      { [verify]: () => Response.json({ errorCode: -877 }, { status: 400 }) },
      '/provider/store?old=1',
    ],
    ['was never ordered', { [purchases]: [] }, '/provider/store?old=1'],
    ['can’t be looked up', { [purchases]: new Error('offline') }, '/provider/purchases'],
  ])(
    'when the user closes the window, opens the right page for a pack that %s',
    async (_, replies, address) => {
      setStore(createStore())
      const [older, newest] = [Date.now(), Date.now() + 5]
      // The older order comes first on purpose. `packsOrdered` has to sort the rows, so that P/1
      // is the one that gets checked.
      const rows = [
        { id: 'P/0', date: older },
        { id: 'P/1', date: newest },
      ]
      answerRequests({ 'GET /rest/v2/public/islogged': true, [purchases]: rows, ...replies })
      const { ended, fire } = await open('buyPack')
      fire('exit')
      await ended
      expect(location.pathname + location.search).toBe(address)
    },
  )

  // The order's id reaches the app in two ways: after `exit` from the list of purchases, after
  // `loadstart` from the return URL, where `P%2F1` is decoded to `P/1`.
  it.each([
    ['exit', ''],
    ['loadstart', 'https://orvia.example/?rediFrom=mobilpay&orderId=P%2F1'],
  ])('doesn’t sell a pack again that was paid after the event "%s" of its window', async (event, address) => {
    setStore(createStore())
    const replies = {
      'GET /rest/v2/public/islogged': true,
      [purchases]: [{ id: 'P/1', date: Date.now() + 5 }],
    }
    const buy = (code: string) => open('buyPack', `${location.origin}/rest/store?code=${code}&credit=0`)

    answerRequests({ ...replies, [verify]: () => Response.json({ errorCode: -877 }, { status: 400 }) })
    const first = await buy('START')
    first.fire(event, address)
    await first.ended
    expect(location.pathname).toBe(address ? '/provider/purchases' : '/provider/store')

    // The payment has gone through in the meantime. The order was stored during the first purchase
    // and must still be found, even if it was marked as unpaid then.
    answerRequests({ ...replies, [verify]: true })
    vi.mocked(openBrowserWindow).mockClear()
    await buy('START')
    await vi.waitFor(() => expect(location.search).toContain('rediFrom=stripe&orderId=P%2F1&purchase=PACK'))
    await buy('PROF')
    // The single call belongs to PROF. So the second press for START has opened no window, and the
    // order for START hasn't held up the other pack.
    expect(vi.mocked(openBrowserWindow).mock.calls).toEqual([[expect.stringContaining('code=PROF')]])

    let answer!: (reply: Response) => void
    const unpaid = Response.json({ errorCode: -877 }, { status: 400 })
    // Holds back the reply, so that the user can change the page while the order is being checked.
    // When "unpaid" arrives, the payment would normally go on, but `payForPack` sees that the
    // store has been left.
    answerRequests({ ...replies, [verify]: () => new Promise((resolve) => (answer = resolve)) })
    const { router, ended } = await buy('START')
    await router.push('/provider/purchases')
    answer(unpaid)
    await ended
    expect(openBrowserWindow, 'the payment window must not open over another page').toHaveBeenCalledTimes(1)
  })

  it('doesn’t take the order of another pack for this one’s when the user closes the window', async () => {
    setStore(createStore())
    const buy = (code: string) => open('buyPack', `${location.origin}/rest/store?code=${code}&credit=0`)
    const replies = {
      'GET /rest/v2/public/islogged': true,
      [purchases]: [{ id: 'P/1', date: Date.now() + 5 }],
    }
    answerRequests({ ...replies, [verify]: () => Response.json({ errorCode: -877 }, { status: 400 }) })
    const first = await buy('PROF')
    first.fire('exit')
    await first.ended

    // P/1 now counts as paid, but it is stored with the return URL of PROF. After the second
    // `exit` it is again the newest order, and `rememberReturnAddress` must keep the stored URL.
    // Otherwise the outcome of PROF would open as that of START.
    answerRequests({ ...replies, [verify]: true })
    const second = await buy('START')
    second.fire('exit')
    await second.ended
    expect(location.pathname).toBe('/provider/store')
  })

  it('doesn’t pass the session to other hosts', async () => {
    await expect((await open(undefined, 'https://bank.example/?a=1')).ended).rejects.toThrow('own hosts')
  })
})

describe('the return from a payment', () => {
  // Returns a function, so that each request gets a new `Response`. The body of a `Response` can
  // be read only once.
  const refusal =
    (errorCode?: number, status = 400) =>
    () =>
      Response.json({ errorCode, errorMessage: 'No funds' }, { status })
  // The value is encoded twice: `{"cvv":1}` becomes `%7B%22cvv%22%3A1%7D` and then
  // `%257B%2522cvv%2522%253A1%257D`. Reading the query undoes only one of the two.
  const formErrors = (field: string) => encodeURIComponent(encodeURIComponent(`{"${field}":1}`))
  const orderID = 'A/1'

  async function verify(
    query: string,
    reply: unknown = true,
    params: RouteParamsGeneric = { appId: 'app-7' },
  ) {
    history.replaceState(null, '', `/?orderId=A%2F1&${query}`)
    const asked = answerRequests({ '*': reply })
    // Turns a rejection into a value, so that the tests can compare successes and failures in the
    // same way.
    const outcome = await verifyPaymentReturn({ params }).catch((failure) => ({
      failure,
    }))
    return { outcome, asked: asked.map(({ request }) => request) }
  }

  it.each([
    ['', 'Appointment ID: app-7 / Transaction ID: A/1', 'appointment/info/verifyBookingOrder'],
    ['offpay=y', 'office', 'appointment/info/verifyBookingOrder'],
    // Some payment providers append a query of their own.
    ['purchase=PREM?', 'Orvia Store', 'appointment/info/verifyBookingOrder'],
    ['purchase=PREM?&context=success', 'Orvia Store', 'appointment/info/verifyBookingOrder'],
    ['purchase=PREM?orderId=A%2F1', 'Orvia Store', 'appointment/info/verifyBookingOrder'],
    ['purchase=profileProduct&product=oneMonth', 'the 1 Month Access', 'specialist/store/verifyStoreOrder'],
  ])('verifies the payment if the URL has the query "%s"', async (query, notice, path) => {
    const { outcome, asked } = await verify(`rediFrom=mobilpay&${query}`)
    expect(outcome).toMatchObject({ code: 'success', orderID })
    // The id must survive a round trip: `A%2F1` in the URL, `A/1` in the result, and `A%2F1` again
    // in the request's path.
    expect(asked).toEqual([`GET /rest/v2/${path}/A%2F1`])
    expect(notices).toEqual([expect.stringContaining(notice)])
  })

  it.each([
    [{ paidChatProduct: 'oneWeek' }, 'bought the 1 Week Access'],
    [{ voucherCode: 'VOUCHER_500' }, 'Your voucher has been'],
  ])(
    'says what was bought, without mentioning an appointment, if the route has the parameters %o',
    async (params, notice) => {
      await verify('rediFrom=stripe', true, params)
      expect(notices).toEqual([expect.stringContaining(notice)])
      await verify('rediFrom=stripe', refusal(-877), params)
      // The second check has dismissed the first notice, but its empty text stays at index 0, so
      // the new one is at index 1.
      expect(notices[1]).toContain('not processed. Order ID: A/1')
    },
  )

  // The fields matter to the callers too. `showMissedOutcome` marks an order as unpaid unless the
  // failure has `isUndecided`, and with `unchecked` it shows nothing to a user who is only
  // looking. In the last row, `50%` can't be decoded, so a general message takes its place and no
  // notice appears.
  it.each<[string, unknown, object, RegExp]>([
    ['', refusal(), { errorMessage: 'No funds' }, /^info: .*not processed.*A\/1.*No funds$/],
    ['purchase=PACK', refusal(-877), { errorCode: -877 }, /^info: .*not processed.*No funds$/],
    ['purchase=PACK', refusal(-5), { errorCode: -5 }, /^info: No funds$/],
    ['purchase=profileProduct', refusal(-877), { errorCode: -877 }, /^error: .*Order ID: A\/1/],
    ['', new TypeError('No network'), { code: 'unchecked' }, /^info: We couldn’t check/],
    ['', refusal(undefined, 500), { code: 'unchecked' }, /^info: We couldn’t check/],
    [
      '',
      () => Response.json({ errorCode: -877, translationKey: 'app.payment.processing' }, { status: 400 }),
      { isUndecided: true },
      /no need to pay again.$/,
    ],
    [`mpy_form_erros=${formErrors('paymentExpYear')}`, true, { code: 'cardExpired' }, /card is expired/],
    [`mpy_form_erros=${formErrors('cvv')}`, true, { code: 'cvv' }, /^info: cvv$/],
    ['error=No%20luck', true, { errorMessage: 'No luck' }, /^error: \[GUP\]: No luck/],
    ['error=No%20luck?&a=1', true, { errorMessage: 'No luck?' }, /^error: \[GUP\]: No luck\?/],
    ['error=50%', true, { errorMessage: 'There was a problem with the payment.' }, /^$/],
  ])('fails with "%s", and the failure contains the order (%#)', async (query, reply, failure, notice) => {
    const { outcome } = await verify(`rediFrom=stripe&${query}`, reply)
    expect(outcome).toMatchObject({ failure: { ...failure, orderID } })
    expect(notices[0] ?? '').toMatch(notice)
  })

  // With `directpay=y`, the transfer has only been announced, so there is nothing to ask the back
  // end yet. An unknown `rediFrom` isn't a payment's return at all, hence the undefined outcome.
  it.each([
    [
      'rediFrom=directtransfer&directpay=y',
      expect.objectContaining({ code: 'waitingForValidation', orderID }),
    ],
    ['rediFrom=elsewhere&directpay=y', undefined],
  ])('sends no request if the URL has the query "%s"', async (query, outcome) => {
    expect(await verify(query)).toEqual({ outcome, asked: [] })
  })

  // Without `directpay=y`, the same provider's return is checked like the others.
  it.each([
    ['has arrived', true, { code: 'success' }],
    ['was refused', refusal(-877), { failure: { errorCode: -877 } }],
  ])('a bank transfer that %s is no longer on its way', async (_, reply, outcome) => {
    expect((await verify('rediFrom=directtransfer', reply)).outcome).toMatchObject(outcome)
  })

  it('with an error in the URL, also shows the order’s own error, but only once', async () => {
    // `beforeEach` doesn't replace `notice`, so it needs its own spy. A call would mean that the
    // same refusal is shown a second time.
    const requestNotice = vi.spyOn(notify, 'notice')
    await verify('rediFrom=stripe&error=No%20luck', refusal(-877))
    // The order's own error may arrive after `verify` has ended, so the test waits for it.
    await vi.waitFor(() => expect(notices.at(-1)).toMatch(/^info: .*No funds/))
    expect(requestNotice).not.toHaveBeenCalled()
  })

  it('removes the notice about an earlier payment', async () => {
    await verify('rediFrom=stripe', refusal(-877))
    await verify('rediFrom=stripe')
    expect(notices).toEqual(['', expect.stringMatching(/^success/)])
  })
})
