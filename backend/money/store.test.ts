// @vitest-environment node
import { beforeEach, expect, it } from 'vitest'
import { createBackend } from '..'
import { askAs } from '../../tests/support/askBackend'
import { ledgerIn } from '../invoices/ledger'
import { purchasesIn } from '../invoices/purchases'
import { asSpecialist, demoAccount } from '../people/records'
import { addCredit, balanceOf } from '../wallet/records'
import { ordersIn } from './orders'

/**
 * All tests share this back end, and several of them change balances, orders or vouchers, so they
 * depend on the reset before each one. Without it, the fixed amounts below, such as 55.5 and 400,
 * would depend on the order of the tests.
 */
const backend = createBackend()
beforeEach(() => backend.reset())

const balance = (word: string) => balanceOf(backend, demoAccount(backend, word).id)
const json = async (word: string, path: string) => (await askAs(backend, word)(path)).json()

// Each row gives the pack's code, the credit asked for, and the credit taken away beforehand. The
// second and third rows bracket the price: 46 is more than it, and 44 leaves less than 2 RON.
it.each([
  ['more credit than the store allows', 'PCK_STND', '50.01', 0],
  ['more credit than the price', 'PCK_START', '46', 0],
  ['so much credit that less than 2 RON is left for the card', 'PCK_START', '44', 0],
  ['a negative credit', 'PCK_START', '-5', 0],
  ['a credit that isn’t a number', 'PCK_START', 'x', 0],
  ['more credit than the specialist has', 'PCK_START', '45', 20],
])('refuses to sell a pack for %s, and leads back to the app', async (_, code, credit, spent) => {
  // A negative value takes credit away. In the last row 55.5 - 20 leaves 35.5, which is less than
  // the 45 asked for.
  addCredit(backend, demoAccount(backend, 'no-office').id, { name: 'Pemix', value: -spent })
  const reply = await askAs(backend, 'no-office')(`/rest/store/payPackRedirect?code=${code}&credit=${credit}`)
  expect(reply.headers.get('Location')).toMatch(
    /pemix-store\?rediFrom=mobilpay&orderId=ORV-\d+&purchase=PACK$/,
  )
  // A refused purchase still leaves a record, with the status FAILED, but takes no credit.
  expect([purchasesIn(backend).at(-1)?.status, balance('no-office')]).toEqual(['FAILED', 55.5 - spent])
})

it('sells premium access for credit alone, and a second month begins when the first one ends', async () => {
  const { details, practice } = asSpecialist(demoAccount(backend, 'no-office'))
  const buy = () => askAs(backend, 'no-office')('/rest/store/payPremiumRedirect?code=5perMonth&credit=25')
  await buy()
  await buy()
  // Two months at 25 each come out of 55.5, which leaves 5.5.
  expect([details.premium, balance('no-office')]).toEqual([true, 5.5])
  // One month has at most 31 days and two in a row have at least 59, so 55 days are reached only
  // if the second month is added to the first.
  expect(practice.premium?.until).toBeGreaterThan(Date.now() + 55 * 24 * 60 * 60 * 1000)
  expect(ledgerIn(backend).at(-1)).toMatchObject({ about: ordersIn(backend).at(-1)?.id, total: 25 })
})

it('pays out credit only once, and only to specialists who have enough of it', async () => {
  const cashOut = (word: string) => json(word, '/rest/v2/specialist/cashOut')
  expect(await cashOut('specialist')).toBe(true)
  expect([balance('specialist'), ledgerIn(backend).at(-1)?.total]).toEqual([0, 111.6])
  // The specialist fails this time because the first call emptied the balance. The client has 400
  // and fails all the same, so a high balance alone isn't enough.
  for (const word of ['specialist', 'no-office', 'client'])
    expect(await cashOut(word)).toHaveProperty('errorMessage')
  expect([balance('no-office'), balance('client')]).toEqual([55.5, 400])
})

it.each([
  ['NOTHING', 'no voucher'],
  ['SPRING-200', 'used'],
  ['WINTER-50', 'expired'],
])('refuses the voucher %s', async (code, reason) => {
  expect((await json('client', `/rest/v2/account/useVoucher/${code}`)).errorMessage).toContain(reason)
})

it('redeems the voucher code that the home page offers', async () => {
  const [{ voucherCode, voucherValue }] = await json('client', '/api/customer-company/v1/campaigns')
  // Must be read before the voucher is redeemed, as the test compares the balance with this amount
  // plus the offered value.
  const before = balance('client')
  expect(await json('client', `/rest/v2/account/useVoucher/${voucherCode}`)).toBe(true)
  expect(balance('client')).toBe(before + voucherValue)
})

it('rewards both sides of a referral, only once', async () => {
  demoAccount(backend, 'nothing').referredWith = await json(
    'client',
    '/rest/v2/account/createReferralForUser',
  )
  // The second tick would pay the reward again if the referral weren't settled by the first. The
  // client would then have 450 instead of 425.
  backend.tick()
  backend.tick()
  expect([balance('client'), balance('nothing')]).toEqual([425, 25])
})
