/*
 * Checks how a price is divided between credit and card, first in `splitPrice` alone and then in
 * the mounted purchase dialog. The dialog gets the user's credit, the credit limit and the card
 * from prepared replies, and the opening of the payment page is mocked, so its URL can be
 * compared.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { mountApp } from '../../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../../tests/support/replies'
import { openPaymentInAppBrowser } from '@/features/payment'
import DialogStoreWizard from './DialogStoreWizard.vue'
import { splitPrice } from './splitPrice'

// The mock replaces the whole module, from which `packs.ts` also takes `storePackImages`.
vi.mock('@/features/payment', () => ({ openPaymentInAppBrowser: vi.fn(), storePackImages: {} }))

it.each([
  // The price, the requested and the usable credit; then the credit used, the rest for the card, and `isLowered`.
  [120, 80, 50, 50, 70, false],
  [51, 50, 50, 49, 2, true],
  [40, 45, 50, 40, 0, false],
  [45, -3, 50, 0, 45, false],
  [45, NaN, 50, 0, 45, false],
  [45, 15.2, 50, 15.2, 29.8, false],
  [32.3, 30.3, 50, 30.3, 2, false],
  [1.5, 1, 50, 0, 1.5, true],
  [1.5, 0, 50, 0, 1.5, false],
])(
  'splits a price of %d RON if the user asks for %d RON of credit and can use %d',
  (price, asked, usable, creditsUsed, finalPrice, isLowered) => {
    // For 51 RON with 50 of credit, only 1 RON would be left for the card. The credit is lowered
    // to 49, so that the card pays the least amount of 2. For 1.5 RON even that is impossible, so
    // the credit drops to 0.
    expect(splitPrice(price, asked, usable)).toEqual({ creditsUsed, finalPrice, isLowered })
  },
)

it('replaces a credit above the limit with the limit, and opens only one payment, with an encoded URL', async () => {
  answerRequests({
    'GET /rest/v2/user/details/credits': { credit: 100 },
    'GET /rest/v2/user/details/storeCreditLimit': 50,
    'GET /rest/v2/store/info': { payFaster: true, panMasked: '5#&4' },
  })
  const props = { action: 'buyPack', itemCode: 'A&credit=0', productPrice: 120, itemTitle: 'Pack' }
  await mountApp(DialogStoreWizard, { props })

  const field = document.querySelector('input')!
  // Both entries end as 50. The second time the accepted amount stays the same, but the field must
  // still be corrected.
  for (const value of ['80', '800']) {
    Object.assign(field, { value }).dispatchEvent(new Event('input'))
    await flushPromises()
    expect(field.value).toBe('50')
  }
  const pay = document.querySelector<HTMLElement>('[data-tst-field=PAY]')!
  pay.click()
  pay.click()
  await flushPromises()
  // The `&` in the item code has to be encoded. Otherwise its "credit=0" would become a parameter
  // of its own beside the real credit of 50.
  expect(vi.mocked(openPaymentInAppBrowser).mock.calls.map(([address]) => address)).toEqual([
    expect.stringMatching(
      /\/rest\/store\/payPackRedirect\?code=A%26credit%3D0&pm=5%23%264&pf=true&credit=50$/,
    ),
  ])
})

// The limit's reply is held back while the other two arrive, so the dialog knows the credit but
// not yet how much of it is usable.
it('takes no amount until the credit and its limit are loaded, and can load them again after a failure', async () => {
  const limit = laterReply()
  const replies = {
    'GET /rest/v2/user/details/credits': { credit: 100 },
    'GET /rest/v2/store/info': { payFaster: false },
  }
  answerRequests({ ...replies, 'GET /rest/v2/user/details/storeCreditLimit': limit.reply })
  const props = { action: 'buyPack', itemCode: 'A', productPrice: 120, itemTitle: 'Pack' }
  await mountApp(DialogStoreWizard, { props })
  const dialog = document.querySelector('.q-dialog')!
  expect(dialog.textContent).toContain('… RON')
  expect(dialog.querySelector('input')!.disabled).toBe(true)

  limit.arrive(new Response('', { status: 500 }))
  await flushPromises()
  expect(dialog.querySelector('input')).toBeNull()
  // The whole price can still be paid by card.
  expect(dialog.querySelector<HTMLButtonElement>('[data-tst-field=PAY]')!.disabled).toBe(false)

  // The new replies have to be in place before the button is pressed, because the press loads the
  // credit and limit again.
  answerRequests({ ...replies, 'GET /rest/v2/user/details/storeCreditLimit': 50 })
  dialog.querySelector<HTMLElement>('.load-failure button')!.click()
  await flushPromises()
  expect(dialog.textContent).toContain('100 RON')
  expect(dialog.querySelector('input')!.disabled).toBe(false)
})
