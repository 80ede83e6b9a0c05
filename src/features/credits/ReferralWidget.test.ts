/*
 * Tests the wallet sheet against faked back-end replies: cashing out, sharing the referral code
 * and redeeming vouchers. Each test opens the sheet through `open`, whose overrides replace the
 * usual replies, and then taps rows by their text. The outcome is read from the document, from the
 * spied notices and from the list of requests made. Several tests depend on the order of replies,
 * because the balance is requested when the sheet opens and again when the user asks to cash out.
 */
import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { mountApp } from '../../../tests/support/mountApp'
import { answerRequests, laterReply } from '../../../tests/support/replies'
import { askConfirmation } from '@/core/notices/confirmation'
import { notify } from '@/core/notices/notify'
import { openShareSheet } from '@/plugins/shareSheet'
import { createStore } from '@/store'
import ReferralWidget from './ReferralWidget.vue'

vi.mock('@/core/notices/confirmation')
vi.mock('@/plugins/shareSheet')

const credits = 'GET /rest/v2/user/details/credits'
const fee = 'GET /rest/v2/user/details/cashOutFee'
const code = 'GET /rest/v2/account/createReferralForUser'
/**
 * Hands out the replies one by one and then repeats the last one. With two replies, the third
 * request gets the second reply again, so a test needs to list only the replies that differ.
 */
const inTurn =
  (...replies: unknown[]) =>
  () =>
    replies.length > 1 ? replies.shift() : replies[0]

// The notices are silenced but recorded. They return a function because callers may keep it to
// dismiss the notice later.
beforeEach(() => {
  for (const kind of ['info', 'success', 'error'] as const) vi.spyOn(notify, kind).mockReturnValue(() => {})
})

async function open(userRole: string, replies: Record<string, unknown>, language = 'EN') {
  const usual = { [credits]: { credit: 120 }, [fee]: 7, [code]: 'ANA1' }
  // The limit is 55.5 and the usual credit 120, so a specialist can cash out unless a test says
  // otherwise. `replies` is spread last so that it wins over these defaults.
  const asked = answerRequests({ ...usual, 'GET /rest/v2/user/details/cashOutLimit': 55.5, ...replies })
  const store = createStore()
  store.commit('userInfo/updateUserLang', language)
  const sheet = await mountApp(ReferralWidget, { props: { userRole, modelValue: true }, store })
  return { asked, sheet }
}

async function tap(text: string) {
  ;[...document.querySelectorAll<HTMLElement>('.q-item')]
    .find((row) => row.textContent?.includes(text))
    ?.click()
  await flushPromises()
}
const cashOutDialog = () => document.querySelector('.pemix-modal')?.textContent

// The credit of 10 from opening the sheet is below the limit, so the dialog can only appear if the
// tap loads the balance again. Exactly 55.5 is enough. The fee of 7 is a percentage: 55.5 less
// 3.885 is 51.615.
it('offers to cash out the current balance if it reaches the limit', async () => {
  await open('prov', { [credits]: inTurn({ credit: 10 }, { credit: 55.5 }) })
  await tap('Cash out')
  expect(cashOutDialog()).toContain("You'll receive 51.615 RON")
})

// A specialist with 55.49 is just short of the limit, while a client with 900 is refused because
// of the role alone. The article follows the account's language: "ro" counts in lower case too,
// and "DE" falls back to the English article.
it.each([
  ['prov', 'EN', 'You need at least 55.5 RON to be able to Cash Out!', '36438167'],
  ['prov', 'ro', 'You need at least', '35946760'],
  ['cust', 'DE', 'only to book appointments', '35422548'],
])('tells users (role %s, language %s) why they can’t cash out', async (role, language, text, article) => {
  await open(role, { [credits]: { credit: role === 'prov' ? 55.49 : 900 } }, language)
  await tap('Cash out')
  expect(cashOutDialog()).toBeUndefined()
  expect(vi.mocked(notify.info).mock.lastCall?.[0]).toMatchObject({
    text: expect.stringContaining(text),
    learnMore: expect.stringContaining(article),
  })
})

// The first failure belongs to the loading at the start, which is only logged. The second belongs
// to the first tap, which tells the user. The second tap gets the fee of 10, and 120 less 10% is
// 108.
it('opens no cash-out dialog while the fee is unknown, and loads it again on the next tap', async () => {
  await open('prov', { [fee]: inTurn(new Error('offline'), new Error('offline'), 10) })
  await tap('Cash out')
  expect(cashOutDialog()).toBeUndefined()
  expect(notify.error).toHaveBeenCalled()
  await tap('Cash out')
  expect(cashOutDialog()).toContain('108 RON')
})

// The first request is lost, so only the new balance can tell whether the money was paid out. If
// the credit is still 120, the next click sends a second request. If it is 0, the next click
// reports the success without paying out twice.
it.each([
  ['tries again', 'the credit is still there', 120, 2],
  ['reports a success', 'the credit has gone', 0, 1],
])('after a cash-out without a reply, %s when %s', async (_, __, credit, tries) => {
  vi.mocked(askConfirmation).mockResolvedValue(true)
  const cashOut = 'GET /rest/v2/specialist/cashOut'
  const { asked } = await open('prov', {
    [cashOut]: inTurn(new TypeError('offline'), true),
    [credits]: inTurn({ credit: 120 }, { credit: 120 }, { credit }),
  })
  await tap('Cash out')
  const button = document.querySelector<HTMLElement>('[data-tst-field=CASHOUT]')!
  // The first click must not report a success, whatever the balance says. The second one must.
  for (const successes of [0, 1]) {
    button.click()
    await flushPromises()
    expect(notify.success).toHaveBeenCalledTimes(successes)
  }
  expect(asked.filter(({ request }) => request === cashOut)).toHaveLength(tries)
})

// A credit of 1 is below the limit and would cause the notice if the sheet were still open.
it('shows no notice about the limit after the sheet was closed', async () => {
  const late = laterReply()
  const { sheet } = await open('prov', { [credits]: late.reply })
  await tap('Cash out')
  sheet.unmount()
  late.arrive({ credit: 1 })
  await flushPromises()
  expect(notify.info).not.toHaveBeenCalled()
})

// Both taps happen while the code is still on its way, yet the sheet must open once. The space
// after the code checks that the text goes on without becoming part of the link.
it('opens the share sheet once, when the referral code has arrived', async () => {
  const late = laterReply()
  await open('cust', { [code]: late.reply })
  await tap('Share your')
  await tap('Share your')
  late.arrive('ANA1')
  await flushPromises()
  expect(vi.mocked(openShareSheet).mock.calls).toEqual([[expect.stringContaining('/en/signup?ref=ANA1 ')]])
})

// The second balance either fails or stays pending, so the success must neither depend on it nor
// wait for it. The slash in "A/B" has to be encoded as %2F, or it would split the path.
it.each([
  ['fails to load', new Error('offline')],
  ['never arrives', new Promise(() => {})],
])('redeems a voucher once, and reports a success even if the new balance %s', async (_, balance) => {
  const redeeming = 'GET /rest/v2/account/useVoucher/A%2FB'
  const { asked } = await open('cust', {
    [redeeming]: true,
    [credits]: inTurn({ credit: 0 }, balance),
  })
  await tap('Add voucher')
  const form = document.querySelector('form')!
  // Setting the value from a script fires no input event, so the event is dispatched for the form
  // to notice the text.
  Object.assign(form.querySelector('input')!, { value: 'A/B' }).dispatchEvent(new Event('input'))
  form.dispatchEvent(new Event('submit'))
  // The second submit comes before the reply and the third after the success. Neither may redeem
  // the voucher again.
  form.dispatchEvent(new Event('submit'))
  await flushPromises()
  form.dispatchEvent(new Event('submit'))
  await flushPromises()
  expect(asked.filter(({ request }) => request === redeeming)).toHaveLength(1)
  expect(vi.mocked(notify.success).mock.lastCall?.[0].title).toBe('Voucher added')
})
