/*
 * Tests the card payment page from loading the order to leaving for the return address, with a
 * fake payment provider in `window.Stripe`. `openPage` signs in, prepares the order's reply and
 * the provider, and mounts the page at the order's address. Its `pay` fills in the form, submits
 * it and returns the error line, while `watchPageLoads` records the addresses that the page opens.
 */
import { flushPromises } from '@vue/test-utils'
import { afterEach, expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { getLocalStorage } from '@/core/storage'
import type { CardProvider } from '@/plugins/cardProvider'
import { useLocalBackend } from '../../../../tests/support/backend'
import { watchPageLoads } from '../../../../tests/support/core'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests } from '../../../../tests/support/replies'
import CardPayment from './CardPayment.vue'

const backend = useLocalBackend()
afterEach(() => delete window.Stripe)

type Confirm = CardProvider['confirmCardPayment']
const succeed: Confirm = async () => ({ paymentIntent: { status: 'succeeded' } })

async function openPage(order: object, confirmCardPayment = succeed) {
  await backend.signIn('specialist')
  const obj = { productPrice: 120, productCurrency: 'RON', paymentProviderOrderId: 'secret', ...order }
  answerRequests({ 'GET /rest/bookings': { obj } }, backend.answer)
  const field = { mount: () => {}, on: () => {} }
  // Has to be set before the page is mounted, because the form asks for the provider on mount.
  window.Stripe = () => ({ elements: () => ({ create: () => field }), confirmCardPayment })

  const routes = [
    { path: '/pay/:orderId', component: CardPayment },
    { path: '/purchases', name: 'prov-pemixStoreInvoices', component: CardPayment },
  ]
  const router = createRouter({ history: createMemoryHistory(), routes })
  // The route decodes this to `a&b`. The return addresses below contain `a%26b` again, since a
  // bare `&` would end the parameter `orderId`.
  await router.push('/pay/a%26b')
  const page = await mountApp(CardPayment, { router })
  await vi.waitFor(() => expect(page.get('#submit').attributes('disabled')).toBeUndefined())

  async function pay({ name = 'Ana Pop', zip = '010101' } = {}) {
    await page.get('[data-tst=CARDHOLDER_NAME]').setValue(name)
    await page.get('[data-tst=CARDHOLDER_ZIP]').setValue(zip)
    // Submits twice without waiting in between. The second submit finds the stage `paying` and
    // does nothing, so the payment is confirmed once.
    await Promise.all([page.get('form').trigger('submit'), page.get('form').trigger('submit')])
    await flushPromises()
    return page.get('[role=alert]').text()
  }
  return { page, pay }
}

const voucher = { productType: 'VOUCHER', productId: 'VOUCHER_500' }

// The voucher returns to its own booking page, and the pack to the order's `url`. The last `url`
// isn't a web address, so the purchases page is used instead.
it.each([
  [voucher, 'Voucher 500', '/customer/booking/voucher/VOUCHER_500?rediFrom=stripe&orderId=a%26b'],
  [
    { productType: 'PACK', productId: 'PCK_STND', url: 'https://orvia.example/back?x=1' },
    'Standard 15 free meetings',
    'https://orvia.example/back?x=1',
  ],
  [
    { productType: 'PREM', productId: '50perYear', url: 'javascript:alert(1)' },
    'Yearly',
    '/purchases?rediFrom=stripe&orderId=a%26b&purchase=PREM',
  ],
])(
  'shows the order %o, pays it only once, and then removes the user’s session token from the payment window',
  async (order, summary, address) => {
    const loads = watchPageLoads()
    const confirm = vi.fn(succeed)
    const { page, pay } = await openPage(order, confirm)
    await vi.waitFor(() => expect(page.text()).toContain(summary))

    await pay()
    // After a success the stage stays `paying`, so the button isn't enabled again while the next
    // page loads.
    expect(page.get('#submit').attributes('disabled')).toBeDefined()
    expect(confirm).toHaveBeenCalledOnce()
    expect(loads).toEqual([address])
    expect(getLocalStorage().getItem('SSOcookie')).toBeNull()
    expect(getLocalStorage().getItem('role')).not.toBeNull()
  },
)

it('leaves the page if an earlier attempt has charged the card, but its reply was lost', async () => {
  const loads = watchPageLoads()
  // An error that carries a succeeded payment counts as a success.
  const error = { message: 'Already paid', payment_intent: { status: 'succeeded' } }
  const { pay } = await openPage(voucher, async () => ({ error }))
  expect(await pay()).toBe('')
  expect(loads).toHaveLength(1)
})

// A refusal shows the provider's own message, while a payment in progress or a rejected promise
// shows a translated text.
it.each<[string, Confirm]>([
  ['Too poor', async () => ({ error: { message: 'Too poor' } })],
  ['still processing', async () => ({ paymentIntent: { status: 'processing' } })],
  ['couldn’t be confirmed', () => Promise.reject(new Error('No network'))],
])('says "%s", and lets the user pay again', async (text, confirm) => {
  const { page, pay } = await openPage(voucher, confirm)
  expect(await pay()).toContain(text)
  expect(page.get('#submit').attributes('disabled')).toBeUndefined()
})

it('asks for the name, then for the postal code', async () => {
  const confirm = vi.fn(succeed)
  const { pay } = await openPage(voucher, confirm)
  // A name of one space counts as missing. The name is checked first, so only its message appears
  // although both fields are missing.
  expect(await pay({ name: ' ', zip: '' })).toBe('Cardholder name is required')
  expect(await pay({ zip: '' })).toBe('Postal code is required')
  expect(confirm).not.toHaveBeenCalled()
})

it('tells visitors to log in, and loads no order', async () => {
  const asked = answerRequests({}, backend.answer)
  const page = await mountApp(CardPayment)
  await vi.waitFor(() => expect(page.text()).toContain('You need to be logged in to acces this page'))
  expect(asked.map(({ request }) => request).join()).not.toContain('/bookings')
})
