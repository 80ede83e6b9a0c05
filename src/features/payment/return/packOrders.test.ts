/*
 * Buys several packs in a row on the website and compares where each press of "Pay" leads: to a
 * payment page or to an order's outcome. The payment page's part is played by the test, which adds
 * the order to `orders` and then fires `pagehide`. Local storage and the simulated clock carry
 * over from one purchase to the next within a test.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { createWebHistory, createRouter, type Router } from 'vue-router'
import { setStore } from '@/core/sharedInstances'
import { getLocalStorage } from '@/core/storage'
import { createStore } from '@/store'
import { useTexts, watchPageLoads } from '../../../../tests/support/core'
import { answerRequests } from '../../../../tests/support/replies'
import { openPaymentInAppBrowser } from './openPaymentInAppBrowser'
import { rememberOrder } from './placedOrders'

vi.mock('@/core/build', async (original) => ({
  ...(await original<object>()),
  isWebsite: true,
  isMobileApp: false,
}))

let router: Router
let loads: string[]
let orders: { id: string; product: string; date: number }[]
let paid: string[]

beforeEach(async () => {
  // `setTimeout` is simulated too, so the 15-second limit in `payInThePage` doesn't run in real
  // time. The purchases end through `pagehide`.
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] })
  getLocalStorage().clear()
  useTexts()
  setStore(createStore())
  loads = watchPageLoads()
  orders = []
  paid = []
  const component = { render: () => null }
  const routes = [
    { path: '/provider/store', component },
    { path: '/provider/purchases', name: 'prov-pemixStoreInvoices', component },
  ]
  router = createRouter({ history: createWebHistory(), routes })
  const verify = 'GET /rest/v2/appointment/info/verifyBookingOrder'
  const isPaid = (id: string) => () =>
    paid.includes(id) || Response.json({ errorCode: -877 }, { status: 400 })
  answerRequests({
    'GET /rest/v2/public/islogged': true,
    'POST /rest/v2/specialist/paid-pemix-invoices': () => orders,
    ...Object.fromEntries([1, 2, 3].map((id) => [`${verify}/${id}`, isPaid(String(id))])),
  })
})

/**
 * Moves the clock without running the timers that are due.
 */
const wait = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000)
const order = (product: string) => orders.push({ id: String(orders.length + 1), product, date: Date.now() })

/**
 * Presses "Pay" for a pack. Returns which payment page opens, or which order's outcome. With `product`, the payment page
 * places an order.
 */
async function buy(code: string, product?: string): Promise<string> {
  await router.push('/provider/store')
  loads.length = 0
  const ended = openPaymentInAppBrowser(`${location.origin}/rest/pay?code=${code}`, router, 'buyPack')
  await vi.waitFor(() => expect(loads.length || router.currentRoute.value.query.orderId).toBeTruthy())
  // The order is added after the page has loaded, so the lookup before this payment can't have
  // seen it.
  if (product) order(product)
  window.dispatchEvent(new Event('pagehide'))
  await ended
  // Keeps the dates of successive orders clearly apart, because they are sorted by date.
  wait(50)
  return loads[0]?.replace('/rest/pay?code=', 'pays ') ?? `shows ${router.currentRoute.value.query.orderId}`
}

it('shows the outcome of a pack’s lost payment instead of selling the pack again', async () => {
  expect(await buy('START', 'Start')).toBe('pays START')
  expect(await buy('START', 'Start')).toBe('pays START')
  // The ids count up: the two purchases of START have placed orders 1 and 2, and PROF places order
  // 3 next. So the newer START order is paid, and the older one stays unpaid.
  paid = ['2']
  expect(await buy('PROF', 'Professional')).toBe('pays PROF')
  paid = ['2', '3']
  expect(await buy('START')).toBe('shows 2')
  expect(await buy('PROF')).toBe('shows 3')

  // The page that shows an outcome stores that the user has seen it.
  rememberOrder('2', { returnAddress: '' })
  expect(await buy('START')).toBe('pays START')
})

it('never takes another pack’s payment for this one', async () => {
  expect(await buy('START', 'Start')).toBe('pays START')
  order('Professional')
  paid = ['2']
  expect(await buy('START', 'Start'), 'after a purchase on another device').toBe('pays START')
  // Order 3 is the "Start" that was placed by the purchase above. Order 2, the "Professional" from
  // the other device, now counts as unpaid.
  paid = ['3']
  expect(await buy('PROF')).toBe('pays PROF')
  expect(await buy('PROF'), 'after the payment page couldn’t be opened').toBe('pays PROF')
})
