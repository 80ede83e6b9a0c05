/*
 * Plays pack purchases on the website from the press of "Pay" to the page that follows, with
 * simulated replies. Each purchase runs through `openPaymentInAppBrowser` into `payForPack`, which
 * either loads a payment page or moves the router to an earlier order's outcome. The tests steer
 * this through `orders` and `paid`, and through what local storage keeps from one purchase to the
 * next, so the order of the steps within a test matters.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { createRouter, createWebHistory, type Router } from 'vue-router'
import { setStore } from '@/core/sharedInstances'
import { getLocalStorage } from '@/core/storage'
import { createStore } from '@/store'
import { useTexts, watchPageLoads } from '../../../../tests/support/core'
import { answerRequests } from '../../../../tests/support/replies'
import { openPaymentInAppBrowser } from './openPaymentInAppBrowser'
import { rememberReturnAddress } from './placedOrders'
import { verifyPaymentReturn } from './verifyPaymentReturn'

vi.mock('@/core/build', async (original) => ({
  ...(await original<object>()),
  isWebsite: true,
  isMobileApp: false,
}))

let router: Router
let loads: string[]
let orders: { id: string; product: string; date: number }[]
let paid: string[]

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] })
  getLocalStorage().clear()
  useTexts()
  setStore(createStore())
  loads = watchPageLoads()
  orders = []
  paid = []
  const component = { render: () => null }
  const routes = [
    { path: '/provider/store', component },
    { path: '/provider/calendar', component },
    { path: '/provider/purchases', name: 'prov-pemixStoreInvoices', component },
  ]
  router = createRouter({ history: createWebHistory(), routes })
  const verify = 'GET /rest/v2/appointment/info/verifyBookingOrder'
  // Reads `paid` at each request, so a test can mark an order as paid between two purchases.
  const answer = (id: string) => () =>
    paid.includes(id) || Response.json({ errorCode: -877 }, { status: 400 })
  answerRequests({
    'GET /rest/v2/public/islogged': true,
    'POST /rest/v2/specialist/paid-pemix-invoices': () => orders,
    ...Object.fromEntries(['1', '2', '3'].map((id) => [`${verify}/${id}`, answer(id)])),
  })
})

const order = (product: string) => orders.push({ id: String(orders.length + 1), product, date: Date.now() })

/** Presses "Pay" for a pack. Returns which payment page opens, or which order's outcome. */
async function buy(pack: string): Promise<string> {
  // Leaves the outcome page of the purchase before. Otherwise its `orderId` would end the wait
  // below at once.
  await router.push('/provider/store')
  loads.length = 0
  const address = `${location.origin}/rest/pay?code=${pack}`
  const ended = openPaymentInAppBrowser(address, router, 'buyPack', pack)
  await vi.waitFor(() => expect(loads.length || router.currentRoute.value.query.orderId).toBeTruthy())
  // `payInThePage` adds its `pagehide` listener right after the load, so it is listening by now.
  // Without the event, `ended` would take 15 seconds.
  window.dispatchEvent(new Event('pagehide'))
  await ended
  return loads[0]?.replace('/rest/pay?code=', 'pays ') ?? `shows ${router.currentRoute.value.query.orderId}`
}

it('the website shows the outcome of a pack’s lost payment instead of selling the pack again', async () => {
  expect(await buy('Start')).toBe('pays Start')
  order('Start')
  expect(await buy('Start'), 'not paid yet').toBe('pays Start')
  paid = ['1']
  expect(await buy('Start')).toBe('shows 1')
  await verifyPaymentReturn(router.currentRoute.value)
  expect(await buy('Start'), 'after the outcome was seen').toBe('pays Start')
})

it('the website finds a paid pack whose card page has stored a return URL without the pack’s code', async () => {
  await buy('Start')
  order('Start')
  rememberReturnAddress('1', '/provider/purchases?rediFrom=stripe&orderId=1&purchase=PACK')
  paid = ['1']
  expect(await buy('Start')).toBe('shows 1')
})

// `showMissedOutcome` reads the current path when it starts, which would already be the calendar
// here. So it is `hasLeft` in `payForPack` that must stop both the outcome and the payment page.
it('the website opens nothing if the user leaves while her earlier order is looked up', async () => {
  await buy('Start')
  order('Start')
  await router.push('/provider/store')
  loads.length = 0
  answerRequests({
    '*': true,
    'POST /rest/v2/specialist/paid-pemix-invoices': async () => {
      await router.push('/provider/calendar')
      return orders
    },
  })
  await openPaymentInAppBrowser(`${location.origin}/rest/pay?code=Start`, router, 'buyPack', 'Start')
  expect([router.currentRoute.value.fullPath, ...loads]).toEqual(['/provider/calendar'])
})

it('the website looks again for an order whose payment seemed to have failed', async () => {
  await buy('Start')
  order('Start')
  // `verifyPaymentReturn` takes the query from the browser's URL, not from the route, which is
  // still the store.
  history.replaceState(null, '', '/provider/purchases?rediFrom=mobilpay&orderId=1&purchase=PACK')
  await expect(verifyPaymentReturn(router.currentRoute.value)).rejects.toMatchObject({ errorCode: -877 })
  paid = ['1']
  expect(await buy('Start')).toBe('shows 1')
})

// Order 1 is paid, but its product is "Professional", so `findOrder('Start')` finds nothing. For
// "Professional", this device has stored no `placedAt`, so `findOrder` returns before it asks for
// the orders.
it('the website never takes another pack’s payment for this one', async () => {
  await buy('Start')
  order('Professional')
  paid = ['1']
  expect(await buy('Start')).toBe('pays Start')
  expect(await buy('Professional'), 'the order of another device').toBe('pays Professional')
})
